import type { Group } from './group';
import { isGroupMember } from './groupReadState';

/** The first group of exactly these people and the user. One that the user has left can't be written to. */
export function findExistingGroupMatch(
  selection: readonly string[],
  groups: readonly Group[],
  authUserId: string | null,
): Group | undefined {
  if (selection.length < 2) return undefined;
  return groups.find((group) => {
    const others = group.users.filter(({ userId }) => userId !== authUserId);
    return (
      isGroupMember(group, authUserId) &&
      others.length === selection.length &&
      others.every(({ userId }) => selection.includes(userId))
    );
  });
}
