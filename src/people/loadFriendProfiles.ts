import { delay } from '../core/async';
import { logger } from '../core/logger';
import { MMKVStorage } from '../core/MMKVStorage';
import { fetchUserByUidWithCache } from './fetchUser';
import { androidFriendsCacheThresholdMs } from './remoteValues';
import type { User } from './users';

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 60_000;

interface Load {
  /** Whose friends they are. */
  uid: string;
  friendUids: readonly string[];
  /** `missing` are those whom the server doesn't know. */
  onLoaded: (users: User[], missing: string[]) => void;
  signal: AbortSignal;
}

/**
 * Fetches the profiles of friends until it has all or is cancelled. A profile on this phone will do for a
 * day; then every one is fetched anew.
 */
export async function loadFriendProfiles({ uid, friendUids, onLoaded, signal }: Load): Promise<void> {
  for (let attempt = 0; !signal.aborted; attempt++) {
    const startedAt = Date.now();
    const age = startedAt - (MMKVStorage.cache.getFriendsFetchTimestamp(uid) ?? 0);
    // A clock that was ahead at the last fetch makes the age negative.
    const isFromServer = age < 0 || age > androidFriendsCacheThresholdMs();
    const outcomes = await Promise.allSettled(friendUids.map((friend) => fetchProfile(friend, isFromServer)));
    if (signal.aborted) return;

    const users = outcomes.flatMap((outcome) =>
      outcome.status === 'fulfilled' ? (outcome.value ?? []) : [],
    );
    const missing = friendUids.filter((_, index) => {
      const outcome = outcomes[index];
      return outcome?.status === 'fulfilled' && outcome.value === null;
    });
    const failed = friendUids.length - users.length - missing.length;
    if (failed === 0 && isFromServer) MMKVStorage.cache.setFriendsFetchTimestamp(uid, startedAt);
    if (failed < friendUids.length) {
      logger.log(`Updating friends from ${isFromServer ? 'server' : 'cache'}...`);
      // Those that are left, if any, come with a call of their own.
      onLoaded(users, missing);
      return;
    }

    const pause = Math.min(FIRST_PAUSE_MS * 2 ** attempt, LONGEST_PAUSE_MS);
    logger.warn(`Failed to load ${failed}/${friendUids.length} friend profiles; retrying in ${pause}ms`);
    await delay(pause);
  }
}

async function fetchProfile(uid: string, isFromServer: boolean) {
  if (isFromServer) return fetchUserByUidWithCache(uid);
  return fetchUserByUidWithCache(uid, { source: 'cache' }).catch(() => fetchUserByUidWithCache(uid));
}
