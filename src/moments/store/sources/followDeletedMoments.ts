/*
 * Listens to deletions newest first and ends the query before `since`, so that only later ones are
 * reported. The caller gets back what `listen` returns, to stop with.
 */
import { listen } from '../../../core/listen';
import { logDocumentFailure } from '../../../core/logDocumentFailure';
import { deletedMomentsCollection } from '../../../core/paths';
import { endBefore, orderBy, query, type Timestamp } from '../../../native/documents';

/** Reports the moments that are deleted after the given time. */
export const followDeletedMoments = (
  uid: string,
  since: Timestamp,
  report: (momentUids: string[]) => void,
): (() => void) =>
  listen(
    query(deletedMomentsCollection<{ moment_uid: string }>(uid), orderBy('date', 'desc'), endBefore(since)),
    {},
    (snapshot) => {
      // Changed and removed documents don't count, and `report` never gets an empty list.
      const added = snapshot.docChanges().filter(({ type }) => type === 'added');
      if (added.length > 0) report(added.map(({ doc }) => doc.data().moment_uid));
    },
    (error) => logDocumentFailure('Deleted Moments onSnapshot error.', error),
  );
