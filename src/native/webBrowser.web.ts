import { openURL } from './links';

/** Starts the browser within the app ahead, so that the address opens at a tap. */
export const prepareBrowser = async (_url: string, _isStillWanted: () => boolean): Promise<void> => {};

/** Opens an address without leaving the app. */
export const openInBrowser = openURL;
