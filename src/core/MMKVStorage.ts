import { get, KEYS, remove } from './legacyStore';
import { appConfig } from './stores/appConfig';
import { cache, cacheMMKV } from './stores/cache';
import { debug } from './stores/debug';
import { forgetUnkeptTexts } from './stores/unsentList';
import { userPreferences, userPreferencesMMKV } from './stores/userPreferences';

/** The small values that the app keeps on the device. Reads and writes are immediate. */
export const MMKVStorage = { appConfig, cache, debug, userPreferences };

/** Forgets the former user, except for what is unsent if asked; the settings of the device stay. */
export function clearMMKVUserData({ keepsUnsent = false } = {}) {
  if (keepsUnsent) {
    cache.clearAllButUnsent();
  } else {
    cacheMMKV.clearAll();
    forgetUnkeptTexts();
  }
  userPreferencesMMKV.clearAll();
}

/** Deletes what others left unsent when the server ended their session on this phone. */
export function dropUnsentOfOthers(uid: string) {
  cache.dropUnsentOfOthers(uid);
  forgetUnkeptTexts({ exceptOf: uid });
}

/** Moves the friends list of earlier versions once. When it fails the next start tries again. */
export async function migrateFriendsToMMKV(uid: string): Promise<void> {
  if (cache.getIsFriendsMigrated(uid)) return;
  const friends = await get<object[]>(uid, KEYS.FRIENDS);
  if (friends) {
    cache.setFriends(uid, friends);
    await remove(uid, KEYS.FRIENDS);
  }
  cache.setIsFriendsMigrated(uid, true);
}
