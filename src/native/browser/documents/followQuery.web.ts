import type { ServerFrame } from '../../../../backend/documents/protocol';
import { type DocumentQuery, inQueryOrder } from '../../../../backend/documents/query';
import type { DocumentError, ListenOptions, QuerySnapshot } from '../../documents/types';
import { documentError } from './documentError';
import { type LocalDocument, toLocalDocument } from './localDocument';
import type { currentSession } from './session';
import { changesBetween, toQuerySnapshot } from './snapshots';

interface Listener<T> extends ListenOptions {
  next(snapshot: QuerySnapshot<T>): void;
  error(error: DocumentError): void;
}

/**
 * Tells the listener what the device has, then what the server says, then each change. An empty copy tells
 * nothing about a query that was never asked, so it is reported only when the server can't be reached.
 */
export function followQuery<T>(
  { connection, copy }: ReturnType<typeof currentSession>,
  query: DocumentQuery,
  { next, error, includeMetadataChanges }: Listener<T>,
): () => void {
  let shown: { documents: LocalDocument[]; fromCache: boolean } | undefined;
  let isStopped = false;

  function show(documents: LocalDocument[], fromCache: boolean) {
    const changes = changesBetween(shown?.documents ?? [], documents);
    const isConfirmed = includeMetadataChanges && shown?.fromCache !== fromCache;
    const isNews = !shown || changes.length > 0 || isConfirmed;
    shown = { documents, fromCache };
    if (isNews) next(toQuerySnapshot(documents, fromCache, changes));
  }

  const held = copy.read(query).catch(() => []);
  held.then((documents) => {
    if (documents.length > 0 && !isStopped) show(documents, true);
  });

  function take(frame: ServerFrame) {
    if (isStopped) return;
    if (frame.type === 'error') {
      stop();
      error(documentError(frame.code, frame.message));
    } else if (frame.type === 'answer') {
      const documents = frame.documents.map(toLocalDocument);
      copy.keepAnswer(query, documents);
      show(documents, false);
    } else if (frame.type === 'changes') {
      const changed = frame.changed.map(toLocalDocument);
      const replaced = new Set([...frame.removed, ...changed.map(({ id }) => id)]);
      const others = shown?.documents.filter(({ id }) => !replaced.has(id)) ?? [];
      copy.keepChanges(query, changed, frame.deleted);
      show([...others, ...changed].sort(inQueryOrder(query)), false);
    }
  }

  // What the server says waits until the device's copy was shown, so that the two keep their order.
  const stopListening = connection.listen(query, {
    onFrame: (frame) => void held.then(() => take(frame)),
    onUnreachable: () => void held.then((documents) => isStopped || shown || show(documents, true)),
  });
  function stop() {
    isStopped = true;
    stopListening();
  }
  return stop;
}
