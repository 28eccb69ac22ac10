/*
 * Turns a group's member ids into profiles and tells which of them are friends. `useResolveUsers`
 * does the lookup; with `includeSelf` the user is added at the end from the session's own profile.
 */
import { useMemo } from 'react';
import type { User } from '../../../people/users';
import { useCurrentUser } from '../../../session/CurrentUserProvider';
import { useGroupById } from '../GroupsProvider';
import type { Group } from '../group';
import { useResolveUsers } from './useResolveUsers';

/**
 * One shared array, so that the memos below keep their result while the group is unknown.
 */
const nobody: Group['users'] = [];

interface Options {
  groupId: string;
  /** The user comes last, also in a group that they have left. */
  includeSelf?: boolean;
}

/** Who is in a group besides the user. */
export function useGroupUsers({ groupId, includeSelf = false }: Options) {
  const members = useGroupById(groupId)?.users ?? nobody;
  const { currentUser } = useCurrentUser();
  const { users, friendUids } = useResolveUsers(
    useMemo(() => members.map(({ userId }) => userId), [members]),
  );
  return useMemo(() => {
    // `useResolveUsers` requests no profile for the user, hence the entry built here.
    if (!includeSelf || !currentUser || users.has(currentUser.uid)) return { groupUsers: users, friendUids };
    const { uid, first_name, last_name, profile_picture_url } = currentUser;
    const self: User = { uid, first_name, last_name, profile_picture_url };
    return { groupUsers: new Map([...users, [uid, self]]), friendUids };
  }, [users, friendUids, includeSelf, currentUser]);
}
