import { notePhoneAction } from './browser/phoneActions';

/** Shows the store's own rating sheet; rejects where there is none. */
export const requestReview = async () => notePhoneAction('requestReview');

/** The app's page in the store, or null when the build names none. */
export const getStoreUrl = (): string | null => null;
