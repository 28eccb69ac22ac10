/*
 * Condenses the history state and the lists derived from it into a small plain object of counts,
 * flags and window edges in milliseconds. No moment, uid or caption is copied into it, so its size
 * doesn't grow with the history.
 */
import type { Timestamp } from '../../native/documents';
import type { HistoryItem, MomentItem } from '../feed/historyItems';
import type { HistoryPagination, HistoryStateV2 } from './historyState';

interface Shown {
  /**
   * `null` and `'empty'` are kept apart and pass through to the description unchanged; a real
   * window is reduced to its edges.
   */
  cachedWindow: HistoryPagination | 'empty' | null;
  moments: readonly MomentItem[];
  historyItems: readonly HistoryItem[];
}

const count = (record: object) => Object.keys(record).length;
/**
 * A missing time gives `undefined`, not 0, so it can't be mistaken for a date in 1970.
 */
const toMillis = (time: Timestamp | null) => time?.toMillis();

const describeWindow = ({ startAt, endAt, reachedEnd }: HistoryPagination) => ({
  startAt: startAt.toMillis(),
  endAt: endAt.toMillis(),
  reachedEnd,
});

/** How much the history holds, for whoever has to find out why somebody misses a photo. It names nobody. */
export const describeHistory = (state: HistoryStateV2, { cachedWindow, moments, historyItems }: Shown) => ({
  historyState: {
    moments: count(state.moments),
    filteredAndSorted: state.filteredAndSorted.length,
    pagination: state.pagination ? describeWindow(state.pagination) : {},
    serverMomentsSnapshotFetched: state.serverMomentsSnapshotFetched,
    localMoments: count(state.localMoments),
    cacheRestorationTimestamp: toMillis(state.cacheRestorationTimestamp),
    uploadQueue: state.uploadQueue.length,
    deletedMoments: state.deletedMoments.size,
    deletedMomentsInitTimestamp: toMillis(state.deletedMomentsInitTimestamp),
    friends: state.friendsUids.size,
  },
  filteredHistory: moments.length,
  historyItems: historyItems.length,
  cachedWindow:
    cachedWindow === null || cachedWindow === 'empty' ? cachedWindow : describeWindow(cachedWindow),
});
