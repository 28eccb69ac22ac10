/*
 * Saves the two ends of a user's loaded history, with the flag for its end, and turns them back
 * into pagination later. They are stored as plain milliseconds and become Timestamps again on
 * reading. A window that is absent, unreadable or too old comes back as 'empty', not as an error.
 */
import { get, KEYS, set } from '../../core/legacyStore';
import { logger } from '../../core/logger';
import { Timestamp } from '../../native/documents';
import {
  androidHistoryCacheIgnoreReachedEnd,
  androidHistoryCacheMaxWindowAgeMs,
  androidHistoryManagerMaxWindowSize,
} from '../remoteValues';
import type { HistoryPagination, HistoryStateV2 } from './historyState';

/** The loaded part of the history, in milliseconds. The next start finds its moments on the phone. */
interface MomentsCacheWindow {
  startAt: number;
  endAt: number;
  reachedEnd: boolean;
}

export async function readCachedWindow(uid: string): Promise<HistoryPagination | 'empty'> {
  const stored = await get<MomentsCacheWindow>(uid, KEYS.MOMENTS_CACHE_WINDOW).catch(() => null);
  if (!stored?.startAt) return 'empty';
  const longestAge = androidHistoryCacheMaxWindowAgeMs();
  // A limit of 0 or less switches this check off. Age counts from `startAt`, not from when the
  // window was written.
  if (longestAge > 0 && Date.now() - stored.startAt >= longestAge) {
    logger.log("Ignoring cachedWindow because it's too old");
    return 'empty';
  }
  return {
    startAt: Timestamp.fromMillis(stored.startAt),
    endAt: Timestamp.fromMillis(stored.endAt),
    reachedEnd: stored.reachedEnd && !androidHistoryCacheIgnoreReachedEnd(),
  };
}

/** Keeps the newest part only, so that a start never reads a history of years. */
export async function storeWindow(uid: string, { pagination, filteredAndSorted, moments }: HistoryStateV2) {
  if (!pagination) return;
  const most = androidHistoryManagerMaxWindowSize();
  // With a maximum of 100, index 100 is the 101st shown moment, and its date becomes the stored
  // end if the window reaches further back. `reachedEnd` is then false, since older moments remain
  // to be loaded.
  const last = most > 0 ? moments[filteredAndSorted[most] ?? ''] : undefined;
  const isCut = last !== undefined && pagination.endAt < last.date;
  const window: MomentsCacheWindow = {
    startAt: pagination.startAt.toMillis(),
    endAt: (isCut ? last.date : pagination.endAt).toMillis(),
    reachedEnd: !isCut && pagination.reachedEnd,
  };
  await set(uid, KEYS.MOMENTS_CACHE_WINDOW, window);
}
