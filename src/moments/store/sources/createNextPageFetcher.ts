import type { Dispatch } from 'react';
import { logDocumentFailure } from '../../../core/logDocumentFailure';
import { historyEntriesCollection } from '../../../core/paths';
import { androidHistoryManagerV4MinResults } from '../../../core/remoteConfig/values';
import { getDocs, limit, orderBy, query, startAfter, type Timestamp, where } from '../../../native/documents';
import { logAndroidHistoryV4Paginated } from '../../../telemetry/events/moments';
import { androidHistoryManagerV4PageSize } from '../../remoteValues';
import type { HistoryEntry } from '../historyEntry';
import type { HistoryActionV2, NextPageFetcher, PageMarker } from '../historyState';
import { isVisibleInHistory } from '../historyVisibility';
import { readHistoryEntries } from './readHistoryEntries';

/** Gives the function that reads older moments, of everyone or of one friend, and reports them to the store. */
export const createNextPageFetcher =
  (uid: string, dispatch: Dispatch<HistoryActionV2>): NextPageFetcher =>
  async (window, deletedMoments, filter, groupIds, friendUid, friendPagination) => {
    const startAt = friendPagination?.endAt ?? window.endAt;
    const isShown = (entry: HistoryEntry) =>
      !deletedMoments.has(entry.canonical_uid) &&
      (friendUid !== undefined || entry.user === uid || isVisibleInHistory(filter, groupIds, entry));

    const { moments, endAt, reachedEnd } = await readOlderEntries({ uid, friendUid, startAt, isShown });
    if (moments.length === 0 && !reachedEnd) {
      const isFirstOfFriend = friendUid !== undefined && !friendPagination;
      dispatch({ type: 'nextPageFetch/error', friendUid, startAt: isFirstOfFriend ? undefined : startAt });
      return;
    }
    const following = friendUid !== undefined && !friendPagination ? 'start' : 'continue';
    const paginate: PageMarker = { type: reachedEnd ? 'finish' : following, startAt, endAt };
    if (friendUid === undefined) dispatch({ type: 'addMany', moments, paginate });
    else dispatch({ type: 'addManyFromFriend', friendUid, moments, paginate });
  };

interface Reading {
  uid: string;
  friendUid?: string;
  startAt: Timestamp;
  isShown: (entry: HistoryEntry) => boolean;
}

/** Reads on until there is enough to show, since a page can consist of what the history hides. */
async function readOlderEntries({ uid, friendUid, startAt, isShown }: Reading) {
  const pageSize = androidHistoryManagerV4PageSize();
  const entries = historyEntriesCollection<HistoryEntry>(uid);
  const wanted = friendUid === undefined ? entries : query(entries, where('user', '==', friendUid));
  const moments: HistoryEntry[] = [];
  let endAt = startAt;
  let reachedEnd = false;
  try {
    while (!reachedEnd && moments.filter(isShown).length < androidHistoryManagerV4MinResults()) {
      const page = query(wanted, orderBy('date', 'desc'), startAfter(endAt), limit(pageSize));
      // The phone's own copy has gaps, which would be taken for the whole truth from then on.
      const { docs } = await getDocs(page, { source: 'server' });
      moments.push(...readHistoryEntries(docs));
      // Of the last document, readable or not: a page of damaged ones must not be asked for forever.
      endAt = docs.at(-1)?.data().date ?? endAt;
      reachedEnd = docs.length < pageSize;
    }
    logAndroidHistoryV4Paginated('success', moments.length, reachedEnd);
  } catch (error) {
    // What came before the failure is still of use.
    logDocumentFailure('History V4 pagination error.', error);
    logAndroidHistoryV4Paginated('error');
  }
  return { moments, endAt, reachedEnd };
}
