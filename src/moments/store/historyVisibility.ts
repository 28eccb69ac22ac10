import type { HistoryEntry } from './historyEntry';
import type { HistoryStateV2, HistoryVisibilityFilter } from './historyState';

interface Dated {
  date: { seconds: number; nanoseconds: number };
}

export const compareDates = (a: Dated, b: Dated) =>
  a.date.seconds - b.date.seconds || a.date.nanoseconds - b.date.nanoseconds;

/** Newest first; of two at the same time, the one added later. */
export const sortNewestFirst = <T extends Dated>(moments: readonly T[]): T[] =>
  moments.toReversed().sort((a, b) => compareDates(b, a));

/** A moment for friends shows while its sender is one; a group's also shows its other members' moments. */
export function isVisibleInHistory(
  { friendsUids, hiddenFriendUids, blockedUserUids }: HistoryVisibilityFilter,
  groupIds: ReadonlySet<string>,
  { user, group_id }: Pick<HistoryEntry, 'user' | 'group_id'>,
): boolean {
  const isFriend = friendsUids.has(user);
  if (!group_id) return isFriend;
  return (isFriend || groupIds.has(group_id)) && !hiddenFriendUids.has(user) && !blockedUserUids.has(user);
}

/** Whether the history shows a moment, or would if it reached back that far. */
export const isShownInHistory = (
  state: HistoryVisibilityFilter & Pick<HistoryStateV2, 'groupIds' | 'deletedMoments'>,
  moment: Pick<HistoryEntry, 'canonical_uid' | 'user' | 'group_id'>,
) => !state.deletedMoments.has(moment.canonical_uid) && isVisibleInHistory(state, state.groupIds, moment);

/** The state with the list of what the history shows brought up to date. */
export function withVisibleMoments(state: HistoryStateV2): HistoryStateV2 {
  const visible = Object.values(state.moments).filter(
    (moment) => !state.momentsBeingDeleted.has(moment.canonical_uid) && isShownInHistory(state, moment),
  );
  const sorted = sortNewestFirst(visible).map(({ canonical_uid }) => canonical_uid);
  const former = state.filteredAndSorted;
  // The same list stays the same object, or every screen would draw again for nothing.
  const isSame = sorted.length === former.length && sorted.every((uid, index) => uid === former[index]);
  return { ...state, filteredAndSorted: isSame ? former : sorted };
}
