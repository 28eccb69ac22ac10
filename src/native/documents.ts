import { getApp } from '@react-native-firebase/app';
import * as firestore from '@react-native-firebase/firestore';
import type {
  DocumentData,
  DocumentError,
  DocumentSnapshot,
  ListenOptions,
  QuerySnapshot,
  ReadOptions,
} from './documents/types';

export {
  endAt,
  endBefore,
  limit,
  orderBy,
  startAfter,
  startAt,
  Timestamp,
} from '@react-native-firebase/firestore';
export type * from './documents/types';

type Types = typeof import('@react-native-firebase/firestore');

/** `T` is the record that its documents hold. */
export type Query<T = DocumentData> = firestore.FirebaseFirestoreTypes.Query & { readonly record?: T };
export type DocumentReference<T = DocumentData> = firestore.FirebaseFirestoreTypes.DocumentReference & {
  readonly record?: T;
};
export type QueryConstraint = ReturnType<Types['orderBy' | 'where' | 'limit' | 'startAt' | 'endAt']>;

const database = (name?: string) => firestore.getFirestore(getApp(), name);

export const collection = <T = DocumentData>(path: string, databaseName?: string): Query<T> =>
  firestore.collection(database(databaseName), path);

export const doc = <T = DocumentData>(path: string, databaseName?: string): DocumentReference<T> =>
  firestore.doc(database(databaseName), path);

export const where = (field: string, operator: '==', value: string | number | boolean): QueryConstraint =>
  firestore.where(field, operator, value);

export const query = <T>(base: Query<T>, ...constraints: QueryConstraint[]): Query<T> =>
  firestore.query(base, ...(constraints as firestore.QueryConstraint[]));

export function getDoc<T>(reference: DocumentReference<T>, { source }: ReadOptions = {}) {
  const read = {
    server: firestore.getDocFromServer,
    cache: firestore.getDocFromCache,
    default: firestore.getDoc,
  };
  return read[source ?? 'default'](reference) as Promise<DocumentSnapshot<T>>;
}

export function getDocs<T>(query: Query<T>, { source }: ReadOptions = {}) {
  const read = {
    server: firestore.getDocsFromServer,
    cache: firestore.getDocsFromCache,
    default: firestore.getDocs,
  };
  return read[source ?? 'default'](query) as Promise<QuerySnapshot<T>>;
}

/** Counted by the server, without reading the documents. */
export const getCount = async (query: Query): Promise<number> =>
  (await firestore.getCountFromServer(query)).data().count;

export const onSnapshot = <T>(
  query: Query<T>,
  options: ListenOptions,
  next: (snapshot: QuerySnapshot<T>) => void,
  error: (error: DocumentError) => void,
): (() => void) =>
  firestore.onSnapshot(
    query,
    { includeMetadataChanges: options.includeMetadataChanges ?? false },
    (snapshot) => next(snapshot as QuerySnapshot<T>),
    (failure) => error(failure as DocumentError),
  );
