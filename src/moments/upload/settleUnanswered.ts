import { keepTrying } from '../../core/keepTrying';
import { logDocumentFailure } from '../../core/logDocumentFailure';
import { lookUntilSure } from '../../core/lookUntilSure';
import { getCurrentUser } from '../../native/auth';
import type { HistoryStateV2 } from '../store/historyState';
import type { HistoryStore } from '../store/historyStore';
import { findOwnMoment } from '../store/sources/findOwnMoment';
import { showUploadFailureNotification } from './uploadNotices';

interface Work {
  uid: string;
  store: HistoryStore;
  signal: AbortSignal;
}

/**
 * Asks the server for each photo that was on its way when the app was closed or the answer got lost. One that arrived
 * shows as sent; of any other its sender hears, once.
 */
export function settleUnanswered({ uid, store, signal }: Work): void {
  const lookedFor = new Set<string>();

  async function settle(md5: string) {
    const firstLookAt = performance.now();
    const isOver = () => signal.aborted || getCurrentUser()?.uid !== uid;
    const look = () =>
      findOwnMoment(uid, md5).catch((error) => {
        logDocumentFailure('Unanswered moment look-up error.', error);
        throw error;
      });
    const answer = await keepTrying(
      async () => ({ arrived: await lookUntilSure(look, { firstLookAt, isOver }) }),
      signal,
    );
    lookedFor.delete(md5);
    if (!answer) return;
    if (answer.arrived) return store.dispatch({ type: 'addMany', moments: [answer.arrived] });
    const moment = store.getState().localMoments[md5];
    store.dispatch({ type: 'localMomentMissing', md5 });
    const hasFailed = moment?.upload_status === 'awaiting_reconciliation';
    if (hasFailed && !moment.failure_shown) showUploadFailureNotification(md5);
  }

  let checked: HistoryStateV2['localMoments'] | undefined;
  function check({ localMoments, serverMomentsSnapshotFetched }: HistoryStateV2) {
    if (!serverMomentsSnapshotFetched || localMoments === checked) return;
    checked = localMoments;
    for (const { md5, upload_status } of Object.values(localMoments)) {
      if (upload_status !== 'awaiting_reconciliation' || lookedFor.has(md5)) continue;
      lookedFor.add(md5);
      settle(md5);
    }
  }
  signal.addEventListener('abort', store.subscribe(check));
  check(store.getState());
}
