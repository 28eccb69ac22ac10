import { phone } from './browser/phone';
import { sharedStorage } from './sharedStorage';

// Kept beside what the widget shows, since the start page draws both.
const STORAGE_KEY = 'launcherIcon';

export const canChangeIcon = true;

/** The id of the launcher icon in use. */
export const getIcon = () => sharedStorage.get(STORAGE_KEY, 'Default');

/** Rejects when the icon stays as it was. */
export async function changeIcon(id: string): Promise<void> {
  if (!phone.changesIcon) throw new Error('This phone keeps the icon of its apps.');
  await sharedStorage.set(STORAGE_KEY, id);
}
