import { queryOptions, type UseQueryResult, useQueries } from '@tanstack/react-query';
import { logger } from '../core/logger';
import { androidFriendsCacheThresholdMs } from '../core/remoteConfig/values';
import { cache } from '../core/stores/cache';
import { safeParseUser } from './checkUsers';
import { keepUser } from './fetchUser';
import { getUserDataLoader } from './userDataLoader';
import type { User } from './users';

/** Somebody's public profile, from this phone while it is fresh. Null when the server doesn't know them. */
export const userQueryOptions = (uid: string) =>
  queryOptions({
    queryKey: ['user', uid],
    queryFn: () => keepUser(() => getUserDataLoader().load(uid)),
    initialData: () => readStoredProfile(uid),
    initialDataUpdatedAt: () => cache.getTimestamp(uid),
    staleTime: androidFriendsCacheThresholdMs(),
  });

function readStoredProfile(uid: string): User | undefined {
  const stored = cache.getUser(uid);
  if (!stored) return undefined;
  try {
    const user = JSON.parse(stored);
    safeParseUser(user, 'userQueryCache');
    return user;
  } catch (cause) {
    logger.error(new Error('Error retrieving userQuery initialData', { cause }));
    return undefined;
  }
}

/** The profiles of people who need not be friends. */
export const useUserProfiles = (uids: readonly string[]) =>
  useQueries({ queries: uids.map(userQueryOptions), combine });

function combine(profiles: UseQueryResult<User | null>[]) {
  const users = profiles.flatMap(({ data }) => data ?? []);
  return {
    usersById: Object.fromEntries(users.map((user) => [user.uid, user])) as Readonly<Record<string, User>>,
    /** Some have never been loaded. */
    isHydrating: profiles.some(({ isLoading }) => isLoading),
  };
}
