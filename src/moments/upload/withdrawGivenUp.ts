import type { Dispatch } from 'react';
import { isRefusal } from '../../core/ensureDone';
import { keepTrying } from '../../core/keepTrying';
import { listen } from '../../core/listen';
import { logDocumentFailure } from '../../core/logDocumentFailure';
import { logger } from '../../core/logger';
import { historyEntriesCollection } from '../../core/paths';
import { getCurrentUser } from '../../native/auth';
import { query, where } from '../../native/documents';
import { deleteMoment } from '../store/deleteMoment';
import type { HistoryEntry } from '../store/historyEntry';
import type { HistoryActionV2 } from '../store/historyState';
import { type GivenUpPhoto, givenUpPhotos } from './givenUpPhotos';

/** No upload takes longer to arrive. */
const LATEST_ARRIVAL = 24 * 60 * 60 * 1000;

interface Work {
  uid: string;
  dispatch: Dispatch<HistoryActionV2>;
  signal: AbortSignal;
}

/** Deletes for everybody what the user gave up and the server has after all, whenever that turns out. */
export function withdrawGivenUp({ uid, dispatch, signal }: Work): void {
  const stops = new Map<string, () => void>();

  async function withdraw(md5: string, momentUid: string | undefined) {
    if (momentUid) {
      // It may show already: it can have arrived while its owner was asked whether to delete it.
      dispatch({ type: 'addDeletedMoments', uids: [momentUid] });
      if (!(await keepTrying(() => deleteForEverybody(uid, momentUid), signal))) return;
    }
    givenUpPhotos.change(uid, (photos) => photos.filter((photo) => photo.md5 !== md5));
  }

  function awaitAll() {
    for (const photo of givenUpPhotos.read(uid)) {
      if (stops.has(photo.md5)) continue;
      stops.set(
        photo.md5,
        awaitArrival(uid, photo, (momentUid) => withdraw(photo.md5, momentUid)),
      );
    }
  }
  const stopListening = givenUpPhotos.subscribe(awaitAll);
  signal.addEventListener('abort', () => {
    stopListening();
    for (const stop of stops.values()) stop();
  });
  awaitAll();
}

/** Reports the moment's id once, or nothing when the server doesn't have it and won't any more. */
function awaitArrival(
  uid: string,
  { md5, givenUpAt }: GivenUpPhoto,
  report: (momentUid: string | undefined) => void,
): () => void {
  const stop = listen(
    query(historyEntriesCollection<HistoryEntry>(uid), where('md5', '==', md5)),
    { includeMetadataChanges: true },
    ({ docs, metadata }) => {
      const copy = docs.map((entry) => entry.data()).find(({ user }) => user === uid);
      const isOver = !metadata.fromCache && Date.now() - givenUpAt > LATEST_ARRIVAL;
      if (!copy && !isOver) return;
      stop();
      report(copy?.canonical_uid);
    },
    (error) => logDocumentFailure('Given up moment onSnapshot error.', error),
  );
  return stop;
}

/** False when the server refuses: the next start asks again. */
async function deleteForEverybody(uid: string, momentUid: string): Promise<boolean> {
  if (getCurrentUser()?.uid !== uid) throw new Error('Its sender has signed out.');
  try {
    await deleteMoment({ owner_uid: uid, moment_uid: momentUid, delete_globally: true });
    return true;
  } catch (cause) {
    if (!isRefusal(cause)) throw cause;
    logger.error(new Error('A photo that was given up could not be deleted', { cause }));
    return false;
  }
}
