const RECENT = 10_000;

interface Reaction {
  createdAt: number;
}

/** Somebody reacts just now: the emoji may jump into place. Older ones stand there from the start. */
export const isRecentReaction = ({ createdAt }: Reaction, now = Date.now()) => now - createdAt < RECENT;

export const hasRecentReaction = (reactions: readonly Reaction[] | undefined, now = Date.now()) =>
  reactions?.some((reaction) => isRecentReaction(reaction, now)) ?? false;
