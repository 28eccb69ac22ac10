import { notePhoneAction } from './browser/phoneActions';

/** Sets the brightness of the app's window, from 0 to 1. */
export const setBrightness = async (brightness: number) => notePhoneAction('setBrightness', brightness);

/** Hands the brightness back to the system. */
export const restoreBrightness = async () => notePhoneAction('restoreBrightness');
