import { mayInitWithUrlAsync, openBrowserAsync, warmUpAsync } from 'expo-web-browser';
import { opensScreen } from './ownScreens';

/** Starts the browser within the app ahead, so that the address opens at a tap. */
export async function prepareBrowser(url: string, isStillWanted: () => boolean): Promise<void> {
  await warmUpAsync();
  if (isStillWanted()) await mayInitWithUrlAsync(url);
}

/** Opens an address without leaving the app. */
export const openInBrowser = opensScreen(async (url: string): Promise<void> => {
  await openBrowserAsync(url);
});
