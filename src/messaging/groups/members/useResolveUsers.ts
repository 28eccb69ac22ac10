import { useMemo } from 'react';
import { FriendsContext } from '../../../friends/FriendsProvider';
import type { User } from '../../../people/users';
import { useUserProfiles } from '../../../people/useUserProfiles';
import { useCurrentUser } from '../../../session/CurrentUserProvider';

interface ResolvedUsers {
  /** In the given order, without those whose profile is still on its way. */
  users: ReadonlyMap<string, User>;
  friendUids: ReadonlySet<string>;
}

/** The profiles of people of whom only some are friends. */
export function useResolveUsers(uids: readonly string[]): ResolvedUsers {
  const friends = FriendsContext.useContextSelector((value) => value?.friends);
  const { currentUser } = useCurrentUser();
  const others = uids.filter((uid) => !friends?.[uid] && uid !== currentUser?.uid);
  const { usersById } = useUserProfiles([...new Set(others)]);
  return useMemo(() => {
    const friendUids = new Set(uids.filter((uid) => friends?.[uid]));
    const profiles = uids.flatMap((uid) => friends?.[uid] ?? usersById[uid] ?? []);
    return { users: new Map(profiles.map((user) => [user.uid, user])), friendUids };
  }, [uids, friends, usersById]);
}
