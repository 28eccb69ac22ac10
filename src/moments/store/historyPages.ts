/*
 * Decides whether a fetched page joins onto the loaded window, which must stay free of gaps.
 * `extendWindow` works on the edges alone and serves both the main window and a friend's;
 * `acceptPage` applies it to the state and drops the friend pages that the main window has caught
 * up with.
 */
import type { GrowWindowMarker, HistoryPagination, HistoryStateV2, PageMarker } from './historyState';

/** The loaded part with one more page, or null when the page doesn't follow on it. */
export function extendWindow(
  window: HistoryPagination | undefined,
  { type, startAt, endAt }: PageMarker,
): HistoryPagination | null {
  const reachedEnd = type === 'finish';
  // With nothing loaded, a `finish` page is accepted too: it is the first and the last at once.
  if (!window) return type === 'continue' ? null : { startAt, endAt, reachedEnd };
  // The edges must match exactly: a window that ends at 80 refuses a page that starts at 81.
  if (type === 'start' || !window.endAt.isEqual(startAt)) return null;
  return { ...window, endAt, reachedEnd: reachedEnd || window.reachedEnd };
}

/** The state once a page is accepted, or null when it is refused. */
export function acceptPage(
  state: HistoryStateV2,
  page: PageMarker | GrowWindowMarker,
): HistoryStateV2 | null {
  if (page.type === 'growWindow') {
    const { pagination } = state;
    // Without a window there is no edge to move, but the unchanged state still counts as accepted,
    // so the caller goes on to add the moments.
    return pagination ? { ...state, pagination: { ...pagination, startAt: page.startAt } } : state;
  }
  const pagination = extendWindow(state.pagination, page);
  if (!pagination) return null;
  // A friend's page ending at 50 outlives a main page ending at 60, since it still reaches further
  // back; once the main window ends at 50 as well, it is redundant.
  const isCovered = (friendUid: string) => {
    const friendEnd = state.momentsByFriend[friendUid]?.pagination.endAt;
    return pagination.reachedEnd || (friendEnd !== undefined && friendEnd >= page.endAt);
  };
  const withoutCovered = <T>(byFriend: Readonly<Record<string, T>>) =>
    Object.fromEntries(Object.entries(byFriend).filter(([friendUid]) => !isCovered(friendUid)));
  return {
    ...state,
    pagination,
    fetchingNextPage: false,
    momentsByFriend: withoutCovered(state.momentsByFriend),
    fetchingNextPageByFriend: withoutCovered(state.fetchingNextPageByFriend),
  };
}
