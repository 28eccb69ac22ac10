import { requestReview as request, storeUrl } from 'expo-store-review';
import { opensScreen } from './ownScreens';

/** Shows the store's own rating sheet; rejects where there is none. */
export const requestReview = opensScreen(request);

/** The app's page in the store, or null when the build names none. */
export const getStoreUrl = () => storeUrl();
