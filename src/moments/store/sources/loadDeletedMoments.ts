import type { Dispatch } from 'react';
import { TimeoutError, timeout } from '../../../core/async';
import { keepTrying } from '../../../core/keepTrying';
import { logDocumentFailure } from '../../../core/logDocumentFailure';
import { deletedMomentsCollection } from '../../../core/paths';
import { endTrace, startTrace } from '../../../core/traces';
import { getDocs, orderBy, query, Timestamp } from '../../../native/documents';
import type { HistoryActionV2 } from '../historyState';

/** Older than every deletion. The phone's clock would miss some if it is ahead. */
const BEGINNING = Timestamp.fromMillis(0);
const SERVER_ANSWERS_WITHIN = 500;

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
  const deletions = await keepTrying(() => readDeletedMoments(uid), signal);
  if (!deletions) return;
  dispatch({ type: 'setDeletedMoments', uids: deletions.uids, initTimestamp: deletions.until });
  endTrace('deleted_moments_load');
}

/** Those up to a time; later ones arrive live. The phone's own copy is enough to start with. */
async function readDeletedMoments(uid: string) {
  const newestFirst = query(deletedMomentsCollection<DeletedMoment>(uid), orderBy('date', 'desc'));
  const toDeletions = ({ docs }: Awaited<ReturnType<typeof getDocs<DeletedMoment>>>) => ({
    uids: docs.map((entry) => entry.data().moment_uid),
    until: docs[0]?.data().date ?? BEGINNING,
  });
  startTrace('deleted_moments_load_cache');
  const kept = await getDocs(newestFirst, { source: 'cache' }).catch((error) =>
    logDocumentFailure('Deleted Moments cache load error.', error),
  );
  endTrace('deleted_moments_load_cache');
  if (kept && !kept.empty) return toDeletions(kept);

  startTrace('deleted_moments_load_server');
  try {
    const known = getDocs(newestFirst, { source: 'server' });
    return toDeletions(await (kept ? Promise.race([known, timeout(SERVER_ANSWERS_WITHIN)]) : known));
  } catch (error) {
    if (!(error instanceof TimeoutError)) logDocumentFailure('Deleted Moments server load error.', error);
    // Whoever is offline, or has a server that stays silent, sees what is on the phone. All deletions come later.
    if (kept) return { uids: [], until: BEGINNING };
    throw error;
  } finally {
    endTrace('deleted_moments_load_server');
  }
}
