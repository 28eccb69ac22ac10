import type { Group, GroupMessage, GroupReaction } from './group';

/** What tells whether somebody has read a group. Times are in milliseconds. */
export interface GroupReadState extends Pick<Group, 'lastUpdatedAt' | 'lastReadAt'> {
  latestMessage: Pick<GroupMessage, 'senderId' | 'sentAt' | 'reactions'> | null;
}

export function getNewestReaction(reactions: readonly GroupReaction[]) {
  let newest: GroupReaction | undefined;
  for (const reaction of reactions) {
    if (!newest || reaction.createdAt > newest.createdAt) newest = reaction;
  }
  return newest;
}

export function getGroupActivityTimestamp({ lastUpdatedAt, latestMessage }: GroupReadState): number {
  if (!latestMessage) return lastUpdatedAt;
  const reactedAt = getNewestReaction(latestMessage.reactions)?.createdAt ?? 0;
  return Math.max(lastUpdatedAt, latestMessage.sentAt, reactedAt);
}

/** The group in which something happened last comes first. */
export const byActivity = (a: GroupReadState, b: GroupReadState) =>
  getGroupActivityTimestamp(b) - getGroupActivityTimestamp(a);

/** Whoever wrote or reacted last has seen everything before it. */
function getLastActiveUserId({ senderId, sentAt, reactions }: NonNullable<GroupReadState['latestMessage']>) {
  const newest = getNewestReaction(reactions);
  return newest && newest.createdAt > sentAt ? newest.userId : senderId;
}

export function isGroupRead(group: GroupReadState, userId: string | null | undefined): boolean {
  const { latestMessage, lastReadAt } = group;
  if (!latestMessage) return true;
  if (userId && getLastActiveUserId(latestMessage) === userId) return true;
  return lastReadAt !== null && lastReadAt >= getGroupActivityTimestamp(group);
}

export const isGroupMember = (group: Pick<Group, 'users'> | null | undefined, userId: string | null) =>
  group?.users.some((user) => user.userId === userId) ?? false;

/** Whether somebody would get what the user sends to the group. */
export const isInCompany = (group: Pick<Group, 'users'>, userId: string | null) =>
  group.users.length > 1 && isGroupMember(group, userId);
