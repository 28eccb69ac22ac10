import { notePhoneAction } from './browser/phoneActions';

export const canStartUpdate = true;

/** Has the store update the app: "immediate" blocks the app until it is done, "flexible" does not. */
export const startUpdate = async (kind: 'immediate' | 'flexible') => notePhoneAction('startUpdate', kind);
