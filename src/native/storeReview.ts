import { requestReview as request, storeUrl } from 'expo-store-review';

/** Shows the store's own rating sheet; rejects where there is none. */
export const requestReview = () => request();

/** The app's page in the store, or null when the build names none. */
export const getStoreUrl = () => storeUrl();
