interface QuorvaleWeek {
  isLoading: boolean;
  /** Whether it is known which posts were seen. */
  isSeenReady: boolean;
  hasUnseenFriendPosts: boolean;
  hasOwnPost: boolean;
  /** Comments and reactions by others on the user's own post. */
  unseenCount: number;
  isAddPostWindowActive: boolean;
}

type QuorvaleBadge = { kind: 'plus' } | { kind: 'new' } | { kind: 'count'; count: number };

/** Why somebody should open the weekly posts now; null when there is no reason. */
export function getQuorvaleBadge(week: QuorvaleWeek): QuorvaleBadge | null {
  if (week.isLoading || !week.isSeenReady) return null;
  if (week.hasUnseenFriendPosts) return { kind: 'new' };
  if (!week.hasOwnPost && week.isAddPostWindowActive) return { kind: 'plus' };
  return week.unseenCount > 0 ? { kind: 'count', count: week.unseenCount } : null;
}
