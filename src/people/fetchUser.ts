import { fetchUserV2 } from '../core/serverFunctions';
import { cache } from '../core/stores/cache';
import { getCurrentUser } from '../native/auth';
import { safeParseUser } from './checkUsers';
import type { User } from './users';

/** The user's record from the server, or null when there is none. */
async function fetchUser(uid: string) {
  const { data: body } = await fetchUserV2({ user_uid: uid });
  if (body.status !== 200) return null;
  safeParseUser(body.data, 'fetchUserV2');
  return body.data as User;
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
