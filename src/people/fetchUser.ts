import { ServerRefusal, serverFunction } from '../core/serverFunction';
import { cache } from '../core/stores/cache';
import { getCurrentUser } from '../native/auth';
import { safeParseUser } from './checkUsers';
import * as contract from './contract';
import type { User } from './users';

const fetchUserV2 = serverFunction('fetchUserV2', contract.fetchUserV2);

/** The user's record from the server, or null when there is none. */
async function fetchUser(uid: string) {
  try {
    const user = await fetchUserV2({ user_uid: uid });
    safeParseUser(user, 'fetchUserV2');
    return user;
  } catch (error) {
    if (error instanceof ServerRefusal) return null;
    throw error;
  }
}

export async function fetchUserByUid(uid: string) {
  const user = await fetchUser(uid);
  return { data: () => user ?? undefined };
}

export async function fetchUserByUidWithCache(
  uid: string,
  { source }: { source?: 'cache' } = {},
): Promise<User | null> {
  const cached = source === 'cache' && cache.getUser(uid);
  if (cached) {
    const user = JSON.parse(cached);
    safeParseUser(user, 'cache');
    return user;
  }
  return keepUser(() => fetchUser(uid));
}

/** Keeps the record that `fetch` brings on the phone, for the next time that somebody asks for that person. */
export async function keepUser(fetch: () => Promise<User | null>): Promise<User | null> {
  const reader = getCurrentUser()?.uid;
  const user = await fetch();
  // Whoever has signed out meanwhile leaves nobody's profile on the phone.
  if (user && getCurrentUser()?.uid === reader) {
    cache.setUser(user.uid, user);
    cache.setTimestamp(user.uid, Date.now());
  }
  return user;
}
