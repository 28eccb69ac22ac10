import { useMemo } from 'react';
import type { GroupMessage } from '../../messaging/groups/group';
import { useGroupUsers } from '../../messaging/groups/members/useGroupUsers';
import { useResolveUsers } from '../../messaging/groups/members/useResolveUsers';
import { getBodyMoment } from '../../messaging/groups/messageBody';
import type { User } from '../../people/users';

function listNamedUids({ senderId, body, reactions }: GroupMessage): string[] {
  const uids = [senderId, ...reactions.map(({ userId }) => userId)];
  if (body.type === 'userAddedToGroup') uids.push(body.userId, body.addedByUserId);
  if (body.type === 'userRemovedFromGroup') uids.push(body.userId, body.removedByUserId);
  const moment = getBodyMoment(body);
  if (moment) uids.push(moment.user);
  return uids;
}

/** Everybody in a group and everybody whom its messages name, also those who have left. */
export function useNamedUsers(groupId: string, messages: readonly GroupMessage[]): ReadonlyMap<string, User> {
  // As one text, which stays the same while the same people write.
  const uids = [...new Set(messages.flatMap(listNamedUids))].sort().join();
  const { users } = useResolveUsers(useMemo(() => (uids ? uids.split(',') : []), [uids]));
  const { groupUsers } = useGroupUsers({ groupId, includeSelf: true });
  return useMemo(() => new Map([...users, ...groupUsers]), [users, groupUsers]);
}
