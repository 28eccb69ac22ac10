import { restoreSystemBrightnessAsync, setBrightnessAsync } from 'expo-brightness';

/** Sets the brightness of the app's window, from 0 to 1. */
export const setBrightness = (brightness: number) => setBrightnessAsync(brightness);

/** Hands the brightness back to the system. */
export const restoreBrightness = () => restoreSystemBrightnessAsync();
