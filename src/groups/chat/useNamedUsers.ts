import { useMemo } from 'react';
import type { GroupMessage } from '../../messaging/groups/group';
import { listNamedUids } from '../../messaging/groups/members/listNamedUids';
import { useGroupUsers } from '../../messaging/groups/members/useGroupUsers';
import { useResolveUsers } from '../../messaging/groups/members/useResolveUsers';
import type { User } from '../../people/users';

/** Everybody in a group and everybody whom its messages name, also those who have left. */
export function useNamedUsers(groupId: string, messages: readonly GroupMessage[]): ReadonlyMap<string, User> {
  // As one text, which stays the same while the same people write.
  const uids = [...new Set(messages.flatMap(listNamedUids))].sort().join();
  const { users } = useResolveUsers(useMemo(() => (uids ? uids.split(',') : []), [uids]));
  const { groupUsers } = useGroupUsers({ groupId, includeSelf: true });
  return useMemo(() => new Map([...users, ...groupUsers]), [users, groupUsers]);
}
