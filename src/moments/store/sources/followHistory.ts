import type { Dispatch } from 'react';
import { keepTrying } from '../../../core/keepTrying';
import { listen } from '../../../core/listen';
import { logDocumentFailure } from '../../../core/logDocumentFailure';
import { historyEntriesCollection } from '../../../core/paths';
import { endTrace, startTrace } from '../../../core/traces';
import {
  endAt,
  endBefore,
  getDocs,
  limit,
  orderBy,
  query,
  startAt,
  Timestamp,
} from '../../../native/documents';
import { logAndroidHistoryV4FirstPage } from '../../../telemetry/events/moments';
import { androidHistoryManagerV3SnapshotSize } from '../../remoteValues';
import type { HistoryEntry } from '../historyEntry';
import type { HistoryActionV2, HistoryPagination, PageMarker } from '../historyState';
import { readHistoryEntries } from './readHistoryEntries';

/** Of an empty history. The phone's clock can be ahead, and would miss the first moments. */
const BEGINNING = Timestamp.fromMillis(0);

interface Feed {
  uid: string;
  /** What the run before had loaded and the phone still holds. */
  storedWindow: HistoryPagination | null;
  dispatch: Dispatch<HistoryActionV2>;
  /** Also hears of what the user sent from another phone. */
  onOwnMoments?: (moments: HistoryEntry[]) => void;
  signal: AbortSignal;
}

interface FirstPage {
  moments: HistoryEntry[];
  paginate: PageMarker;
}

/** Fills the history with its newest moments and adds each new one as it arrives, until cancelled. */
export async function followHistory(feed: Feed) {
  const loadStart = Date.now();
  startTrace('history_load');
  const page = await keepTrying(() => loadFirstPage(feed, loadStart), feed.signal);
  if (!page) return;
  if (page.moments.length > 0) startTrace('history_dispatch_to_shown');
  feed.dispatch({ type: 'addMany', ...page });
  followNewerEntries(feed, page.moments[0]?.date ?? BEGINNING);
}

const newestFirst = (uid: string) =>
  query(historyEntriesCollection<HistoryEntry>(uid), orderBy('date', 'desc'));

async function loadFirstPage({ uid, storedWindow }: Feed, loadStart: number): Promise<FirstPage> {
  try {
    const kept = storedWindow ? await readStoredWindow(uid, storedWindow) : [];
    const isKept = storedWindow !== null && kept.length > 0;
    // A phone that has lost its copy starts anew, or the moments of that window would never show.
    const moments = isKept ? kept : await readNewest(uid);
    logAndroidHistoryV4FirstPage('success', isKept, moments.length, Date.now() - loadStart);

    if (isKept) {
      const { reachedEnd, startAt, endAt } = storedWindow;
      return { moments, paginate: { type: reachedEnd ? 'finish' : 'start', startAt, endAt } };
    }
    const [newest] = moments;
    const oldest = moments.at(-1);
    return newest && oldest
      ? { moments, paginate: { type: 'start', startAt: newest.date, endAt: oldest.date } }
      : { moments, paginate: { type: 'finish', startAt: BEGINNING, endAt: BEGINNING } };
  } catch (error) {
    logDocumentFailure(`History V4 first page error. Window: ${storedWindow ? 'yes' : 'no'}.`, error);
    logAndroidHistoryV4FirstPage('error', storedWindow !== null);
    throw error;
  }
}

async function readStoredWindow(uid: string, window: HistoryPagination) {
  startTrace('history_load_cached');
  const entries = query(newestFirst(uid), startAt(window.startAt), endAt(window.endAt));
  const { docs } = await getDocs(entries, { source: 'cache' });
  endTrace('history_load_cached');
  return readHistoryEntries(docs);
}

async function readNewest(uid: string) {
  startTrace('history_load_not_cached');
  const page = await getDocs(query(newestFirst(uid), limit(androidHistoryManagerV3SnapshotSize())));
  // Nothing on a phone that is offline doesn't mean that there is nothing.
  if (page.empty && page.metadata.fromCache) throw new Error('The history is not on this phone yet.');
  endTrace('history_load_not_cached');
  return readHistoryEntries(page.docs);
}

/**
 * The history has to hear of every snapshot, also of an empty one: until the server has spoken, it can't
 * know which unsent photos arrived after all, and holds back all uploads.
 */
function followNewerEntries({ uid, dispatch, onOwnMoments, signal }: Feed, newestKnown: Timestamp) {
  const stop = listen(
    query(newestFirst(uid), endBefore(newestKnown)),
    { includeMetadataChanges: true },
    (snapshot) => {
      const added = snapshot.docChanges().filter(({ type }) => type === 'added');
      const moments = readHistoryEntries(added.map(({ doc }) => doc));
      const [newest] = moments;
      dispatch({
        type: 'addMany',
        moments,
        isServerFetch: !snapshot.metadata.fromCache,
        ...(newest && { paginate: { type: 'growWindow', startAt: newest.date } }),
      });
      const own = moments.filter(({ user }) => user === uid);
      if (own.length > 0) onOwnMoments?.(own);
    },
    (error) => logDocumentFailure('History V4 onSnapshot error.', error),
  );
  signal.addEventListener('abort', stop);
}
