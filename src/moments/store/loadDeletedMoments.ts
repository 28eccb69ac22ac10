import type { Dispatch } from 'react';
import { keepTrying } from '../../core/keepTrying';
import { logDocumentFailure } from '../../core/logDocumentFailure';
import { deletedMomentsCollection } from '../../core/paths';
import { endTrace, startTrace } from '../../core/traces';
import { getDocs, orderBy, query, Timestamp } from '../../native/documents';
import type { HistoryActionV2 } from './historyState';

const DAY = 24 * 60 * 60 * 1000;

interface DeletedMoment {
  moment_uid: string;
  date: Timestamp;
}

interface Load {
  uid: string;
  dispatch: Dispatch<HistoryActionV2>;
  signal: AbortSignal;
}

/** Tells the history which moments are gone. Nothing of it is read before, so this never gives up. */
export async function loadDeletedMoments({ uid, dispatch, signal }: Load) {
  startTrace('deleted_moments_load');
  const deleted = await keepTrying(() => readDeletedMoments(uid), signal);
  if (!deleted) return;
  dispatch({
    type: 'setDeletedMoments',
    uids: deleted.map(({ moment_uid }) => moment_uid),
    initTimestamp: deleted[0]?.date ?? Timestamp.fromMillis(Date.now() - DAY),
  });
  endTrace('deleted_moments_load');
}

/** Newest first. The phone's own copy is enough to start with: newer deletions arrive live. */
async function readDeletedMoments(uid: string): Promise<DeletedMoment[]> {
  const deletions = query(deletedMomentsCollection<DeletedMoment>(uid), orderBy('date', 'desc'));
  startTrace('deleted_moments_load_cache');
  const kept = await getDocs(deletions, { source: 'cache' }).catch((error) =>
    logDocumentFailure('Deleted Moments cache load error.', error),
  );
  endTrace('deleted_moments_load_cache');
  if (kept && !kept.empty) return kept.docs.map((entry) => entry.data());

  startTrace('deleted_moments_load_server');
  try {
    const known = await getDocs(deletions, { source: 'server' });
    return known.docs.map((entry) => entry.data());
  } catch (error) {
    logDocumentFailure('Deleted Moments server load error.', error);
    // Somebody without deletions who is offline still gets their history.
    if (kept) return [];
    throw error;
  } finally {
    endTrace('deleted_moments_load_server');
  }
}
