import { logger } from '../core/logger';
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
    return safeParseUser(await fetchUserV2({ user_uid: uid }), 'fetchUserV2') ?? null;
  } catch (error) {
    if (error instanceof ServerRefusal) return null;
    throw error;
  }
}

export async function fetchUserByUid(uid: string) {
  const user = await fetchUser(uid);
  return { data: () => user ?? undefined };
}

/** What this phone has of somebody. */
export function readStoredUser(uid: string, source: string): User | undefined {
  const stored = cache.getUser(uid);
  if (!stored) return undefined;
  try {
    return safeParseUser(JSON.parse(stored), source);
  } catch (cause) {
    logger.error(new Error(`Error reading the stored record of ${uid}`, { cause }), source);
    return undefined;
  }
}

export async function fetchUserByUidWithCache(
  uid: string,
  { source }: { source?: 'cache' } = {},
): Promise<User | null> {
  const stored = source === 'cache' ? readStoredUser(uid, 'cache') : undefined;
  return stored ?? keepUser(() => fetchUser(uid));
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
