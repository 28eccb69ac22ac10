import type { Cursor, DocumentQuery } from '../../backend/documents/query';
import { documentError } from './browser/documents/documentError';
import { followQuery } from './browser/documents/followQuery';
import { toLocalDocument } from './browser/documents/localDocument';
import { currentSession } from './browser/documents/session';
import { toQuerySnapshot } from './browser/documents/snapshots';
import type {
  DocumentData,
  DocumentError,
  DocumentSnapshot,
  ListenOptions,
  QuerySnapshot,
  ReadOptions,
} from './documents/types';

export { Timestamp } from '../../backend/documents/timestamp';
export type * from './documents/types';

/** `T` is the record that its documents hold. */
export type Query<T = DocumentData> = DocumentQuery & { readonly record?: T };
export type DocumentReference<T = DocumentData> = Query<T> & { id: string };
export type QueryConstraint = (query: DocumentQuery) => DocumentQuery;

export const collection = <T = DocumentData>(path: string, database?: string): Query<T> => ({
  collection: path,
  database,
  where: [],
});

export function doc<T = DocumentData>(path: string, database?: string): DocumentReference<T> {
  const end = path.lastIndexOf('/');
  return { ...collection<T>(path.slice(0, end), database), id: path.slice(end + 1) };
}

export const query = <T>(base: Query<T>, ...constraints: QueryConstraint[]): Query<T> =>
  constraints.reduce((constrained, constrain) => constrain(constrained), base as DocumentQuery);

export const where =
  (field: string, _operator: '==', value: string | number | boolean): QueryConstraint =>
  (query) => ({ ...query, where: [...query.where, { field, value }] });

export const orderBy =
  (field: string, direction: 'asc' | 'desc' = 'asc'): QueryConstraint =>
  (query) => ({ ...query, order: { field, direction } });

export const limit =
  (count: number): QueryConstraint =>
  (query) => ({ ...query, limit: count });

const from =
  (inclusive: boolean) =>
  (value: Cursor['value']): QueryConstraint =>
  (query) => ({ ...query, start: { value, inclusive } });

const to =
  (inclusive: boolean) =>
  (value: Cursor['value']): QueryConstraint =>
  (query) => ({ ...query, end: { value, inclusive } });

export const startAt = from(true);
export const startAfter = from(false);
export const endAt = to(true);
export const endBefore = to(false);

export async function getDoc<T>(
  reference: DocumentReference<T>,
  options?: ReadOptions,
): Promise<DocumentSnapshot<T>> {
  const { documents, fromCache } = await read(reference, options);
  const document = documents[0];
  if (!document && fromCache) {
    // The copy can't tell a document that does not exist from one that it never saw.
    throw documentError('unavailable', `${reference.collection}/${reference.id} is not on this device.`);
  }
  return {
    id: reference.id,
    metadata: { fromCache },
    exists: () => document !== undefined,
    data: () => document?.data as T | undefined,
  };
}

export async function getDocs<T>(query: Query<T>, options?: ReadOptions): Promise<QuerySnapshot<T>> {
  const { documents, fromCache } = await read(query, options);
  return toQuerySnapshot(documents, fromCache);
}

async function read(query: DocumentQuery, { source = 'default' }: ReadOptions = {}) {
  const { connection, copy } = currentSession();
  if (source !== 'cache') {
    try {
      const answer = await connection.ask('read', query);
      const documents = answer.documents.map(toLocalDocument);
      copy.keepAnswer(query, documents);
      return { documents, fromCache: false };
    } catch (error) {
      if (source === 'server' || (error as DocumentError).code !== 'unavailable') throw error;
    }
  }
  return { documents: await copy.read(query), fromCache: true };
}

/** Counted by the server, without reading the documents. */
export const getCount = async (query: Query): Promise<number> =>
  (await currentSession().connection.ask('count', query)).count;

export function onSnapshot<T>(
  query: Query<T>,
  options: ListenOptions,
  next: (snapshot: QuerySnapshot<T>) => void,
  error: (error: DocumentError) => void,
): () => void {
  try {
    return followQuery(currentSession(), query, { ...options, next, error });
  } catch (failure) {
    queueMicrotask(() => error(failure as DocumentError));
    return () => {};
  }
}
