export type DocumentData = Record<string, unknown>;

export interface ReadOptions {
  /** "default" asks the server and falls back to the device's copy when it can't be reached. */
  source?: 'default' | 'server' | 'cache';
}

interface SnapshotMetadata {
  /** True while the data is only the device's copy and the server has not confirmed it. */
  fromCache: boolean;
}

export interface DocumentSnapshot<T = DocumentData> {
  id: string;
  metadata: SnapshotMetadata;
  exists(): boolean;
  data(): T | undefined;
}

export interface QueryDocumentSnapshot<T = DocumentData> {
  id: string;
  data(): T;
}

export interface DocumentChange<T = DocumentData> {
  type: 'added' | 'modified' | 'removed';
  /** For a removed document with the data it had last. */
  doc: QueryDocumentSnapshot<T>;
}

export interface QuerySnapshot<T = DocumentData> {
  docs: QueryDocumentSnapshot<T>[];
  empty: boolean;
  size: number;
  metadata: SnapshotMetadata;
  /** What differs from the listener's snapshot before; in the first one everything is added. */
  docChanges(): DocumentChange<T>[];
}

export interface ListenOptions {
  /** Also report when only `metadata` changed: the server confirmed what the device had. */
  includeMetadataChanges?: boolean;
}

/** `code` is "permission-denied" or "unavailable", among others. */
export type DocumentError = Error & { code: string };
