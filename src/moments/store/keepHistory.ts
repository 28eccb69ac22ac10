import { get, KEYS, set } from '../../core/legacyStore';
import { logger } from '../../core/logger';
import { MMKVStorage } from '../../core/MMKVStorage';
import { getCurrentUser } from '../../native/auth';
import { Timestamp } from '../../native/documents';
import { givenUpPhotos } from '../upload/givenUpPhotos';
import type { HistoryStateV2 } from './historyState';
import type { HistoryStore } from './historyStore';
import { storeWindow } from './historyWindow';
import { readLocalMoments } from './sources/readLocalMoments';

interface Keeping {
  uid: string;
  store: HistoryStore;
  signal: AbortSignal;
}

/** Brings back what has to outlive the app's process, and writes it down with every change until cancelled. */
export function keepHistory(keeping: Keeping) {
  const fail = (cause: unknown) => logger.error(new Error('Failed to restore the history', { cause }));
  keepLocalMoments(keeping).catch(fail);
  keepViewedMoments(keeping).catch(fail);
  const { uid, store } = keeping;
  onChange(keeping, 'moments', (moments) => noteFirstMoments(uid, moments));
  onChange(keeping, 'pagination', () => storeWindow(uid, store.getState()));
  onChange(keeping, 'filteredAndSorted', () => storeWindow(uid, store.getState()));
}

/** Nothing is written before the moments of earlier runs are back, or they would be lost. */
async function keepLocalMoments(keeping: Keeping) {
  const { uid, store, signal } = keeping;
  const localMoments = readLocalMoments((await MMKVStorage.cache.getLocalMoments(uid)) ?? {});
  if (signal.aborted) return;
  store.dispatch({ type: 'loadCachedLocalMoments', localMoments, restoredAt: Timestamp.now() });
  // A full phone can have lost the news that these are gone.
  for (const { md5 } of givenUpPhotos.read(uid)) store.dispatch({ type: 'removeLocalMoment', md5 });
  onChange(keeping, 'localMoments', (moments) => MMKVStorage.cache.setLocalMoments(uid, moments));
}

async function keepViewedMoments(keeping: Keeping) {
  const { uid, store, signal } = keeping;
  const momentUids = await get<string[]>(uid, KEYS.VIEWED_MOMENT_UIDS).catch(() => null);
  if (signal.aborted) return;
  if (momentUids) store.dispatch({ type: 'setViewedMoments', momentUids });
  onChange(keeping, 'viewedMomentUids', (uids) => set(uid, KEYS.VIEWED_MOMENT_UIDS, uids));
}

/** Writes a part of the history now and whenever it is another. Nothing of somebody who has signed out is written. */
function onChange<Part extends keyof HistoryStateV2>(
  { uid, store, signal }: Keeping,
  part: Part,
  write: (value: HistoryStateV2[Part]) => unknown,
) {
  let written: HistoryStateV2[Part] | undefined;
  const writeChange = (state: HistoryStateV2) => {
    const value = state[part];
    if (value === written || getCurrentUser()?.uid !== uid) return;
    written = value;
    // A full phone must not keep a photo from being sent.
    new Promise((resolve) => resolve(write(value))).catch((cause) =>
      logger.error(new Error('Failed to keep the history on the phone', { cause })),
    );
  };
  signal.addEventListener('abort', store.subscribe(writeChange));
  writeChange(store.getState());
}

/** Remembers that the user has sent, and received, at least one moment. */
function noteFirstMoments(uid: string, moments: HistoryStateV2['moments']) {
  const { getHasSentBrivet, getHasReceivedBrivet, setHasSentBrivet, setHasReceivedBrivet } =
    MMKVStorage.cache;
  if (getHasSentBrivet(uid) && getHasReceivedBrivet(uid)) return;
  const senders = new Set(Object.values(moments).map(({ user }) => user));
  if (senders.has(uid)) setHasSentBrivet(uid);
  if (senders.size > (senders.has(uid) ? 1 : 0)) setHasReceivedBrivet(uid);
}
