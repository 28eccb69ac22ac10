import { queryOptions, type UseQueryResult, useQueries } from '@tanstack/react-query';
import { cache } from '../core/stores/cache';
import { keepUser, readStoredUser } from './fetchUser';
import { androidFriendsCacheThresholdMs } from './remoteValues';
import { getUserDataLoader } from './userDataLoader';
import type { User } from './users';

/** Somebody's public profile, from this phone while it is fresh. Null when the server doesn't know them. */
export const userQueryOptions = (uid: string) =>
  queryOptions({
    queryKey: ['user', uid],
    queryFn: () => keepUser(() => getUserDataLoader().load(uid)),
    initialData: () => readStoredUser(uid, 'userQueryCache'),
    initialDataUpdatedAt() {
      const fetchedAt = cache.getTimestamp(uid) ?? 0;
      // A clock that was ahead would keep it fresh until that time has come.
      return fetchedAt > Date.now() ? 0 : fetchedAt;
    },
    staleTime: androidFriendsCacheThresholdMs(),
  });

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
