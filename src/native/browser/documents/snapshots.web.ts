/*
 * Turns lists of local documents into the snapshots that listeners receive, and works out what
 * changed between two lists. Without a list of changes, every document counts as added.
 */
import type { DocumentChange, QueryDocumentSnapshot, QuerySnapshot } from '../../documents/types';
import type { LocalDocument } from './localDocument';

export function toQuerySnapshot<T>(
  documents: LocalDocument[],
  fromCache: boolean,
  changes = changesBetween([], documents),
): QuerySnapshot<T> {
  return {
    docs: documents.map((document) => toDocumentSnapshot<T>(document)),
    empty: documents.length === 0,
    size: documents.length,
    metadata: { fromCache },
    docChanges: () => changes.map(({ type, document }) => ({ type, doc: toDocumentSnapshot<T>(document) })),
  };
}

const toDocumentSnapshot = <T>({ id, data }: LocalDocument): QueryDocumentSnapshot<T> => ({
  id,
  data: () => data as T,
});

interface LocalChange {
  type: DocumentChange['type'];
  document: LocalDocument;
}

/** Removed documents first, then the others in their order. */
export function changesBetween(before: LocalDocument[], after: LocalDocument[]): LocalChange[] {
  // From a, b to a changed b and a new c, this gives a removed, b modified, c added. Documents are
  // compared by their JSON text, so one that merely moves in the list is not reported.
  const remaining = new Set(after.map(({ id }) => id));
  const texts = new Map(before.map(({ id, text }) => [id, text]));
  return [
    ...before
      .filter(({ id }) => !remaining.has(id))
      .map((document) => ({ type: 'removed' as const, document })),
    ...after
      .filter(({ id, text }) => texts.get(id) !== text)
      .map((document) => ({
        type: texts.has(document.id) ? ('modified' as const) : ('added' as const),
        document,
      })),
  ];
}
