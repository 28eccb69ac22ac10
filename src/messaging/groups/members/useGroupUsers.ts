import { useMemo } from 'react';
import type { User } from '../../../people/users';
import { useAuthState } from '../../../session/AuthProvider';
import { useGroupById } from '../GroupsProvider';
import type { Group } from '../group';
import { useResolveUsers } from './useResolveUsers';

const nobody: Group['users'] = [];

interface Options {
  groupId: string;
  /** The user comes last, also in a group that they have left. */
  includeSelf?: boolean;
}

/** Who is in a group besides the user. */
export function useGroupUsers({ groupId, includeSelf = false }: Options) {
  const members = useGroupById(groupId)?.users ?? nobody;
  const { authUser } = useAuthState();
  const { users, friendUids } = useResolveUsers(
    useMemo(() => members.map(({ userId }) => userId), [members]),
  );
  return useMemo(() => {
    if (!includeSelf || !authUser || users.has(authUser.uid)) return { groupUsers: users, friendUids };
    const [first_name = '', last_name = ''] = authUser.displayName?.split(' ') ?? [];
    const self: User = { uid: authUser.uid, first_name, last_name, profile_picture_url: authUser.photoURL };
    return { groupUsers: new Map([...users, [self.uid, self]]), friendUids };
  }, [users, friendUids, includeSelf, authUser]);
}
