interface Reaction {
  userId: string;
  /** In milliseconds; missing on old reactions, which then count as the oldest. */
  createdAt?: number;
}

/** What tells whether somebody has read a group. Times are in milliseconds. */
export interface GroupReadState {
  lastUpdatedAt: number;
  lastReadAt?: number | null;
  latestMessage?: { userId: string; createdAt: number; reactions: readonly Reaction[] } | null;
}

function getNewestReaction(reactions: readonly Reaction[]) {
  let newest: Reaction | undefined;
  for (const reaction of reactions) {
    if (!newest || (reaction.createdAt ?? 0) > (newest.createdAt ?? 0)) newest = reaction;
  }
  return newest;
}

export function getGroupActivityTimestamp({ lastUpdatedAt, latestMessage }: GroupReadState): number {
  if (!latestMessage) return lastUpdatedAt;
  const reactedAt = getNewestReaction(latestMessage.reactions)?.createdAt ?? 0;
  return Math.max(lastUpdatedAt, latestMessage.createdAt, reactedAt);
}

/** Whoever wrote or reacted last has seen everything before it. */
function getLastActiveUserId({ userId, createdAt, reactions }: NonNullable<GroupReadState['latestMessage']>) {
  const newest = getNewestReaction(reactions);
  return newest && (newest.createdAt ?? 0) > createdAt ? newest.userId : userId;
}

export function isGroupRead(group: GroupReadState, userId: string | null | undefined): boolean {
  const { latestMessage, lastReadAt } = group;
  if (!latestMessage) return true;
  if (userId && getLastActiveUserId(latestMessage) === userId) return true;
  return typeof lastReadAt === 'number' && lastReadAt >= getGroupActivityTimestamp(group);
}
