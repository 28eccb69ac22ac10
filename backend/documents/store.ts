import { openJournal } from './journal';
import { fromJson, toJson } from './json';
import type { DocumentData, StoredDocument } from './query';

export interface DocumentChange {
  database?: string;
  collection: string;
  id: string;
  /** Absent when the document was deleted. */
  data?: DocumentData;
}

export type DocumentStore = ReturnType<typeof createDocumentStore>;

/**
 * All documents of both databases, in memory and in a journal on disk. A write is on disk, seen by the
 * next read and told to every listener when the call returns.
 */
export function createDocumentStore({ folder }: { folder: string }) {
  const collections = new Map<string, Map<string, DocumentData>>();
  const listeners = new Set<(change: DocumentChange) => void>();

  const journal = openJournal(folder, ({ database, path, data }) => {
    apply({ database, ...splitPath(path), data });
  });

  function apply({ database, collection, id, data }: DocumentChange) {
    const key = collectionKey(collection, database);
    const documents = collections.get(key) ?? new Map<string, DocumentData>();
    collections.set(key, documents);
    if (data) documents.set(id, data);
    else documents.delete(id);
  }

  function write(path: string, data: DocumentData | undefined, database?: string) {
    const change = { database, ...splitPath(path), data: data && (fromJson(toJson(data)) as DocumentData) };
    journal.append({ database, path, data: change.data });
    apply(change);
    for (const listener of listeners) listener(change);
  }

  function get<T = DocumentData>(path: string, database?: string): Readonly<T> | undefined {
    const { collection, id } = splitPath(path);
    return collections.get(collectionKey(collection, database))?.get(id) as Readonly<T> | undefined;
  }

  return {
    get,

    /** Writes the whole document. */
    set(path: string, data: object, database?: string) {
      write(path, { ...data }, database);
    },

    /** Changes the given fields only; `undefined` removes a field. */
    update(path: string, fields: object, database?: string) {
      const current = get(path, database);
      if (!current) throw new Error(`There is no document ${path} to update. Use set() to create it.`);
      write(path, { ...current, ...fields }, database);
    },

    delete(path: string, database?: string) {
      if (get(path, database)) write(path, undefined, database);
    },

    list<T = DocumentData>(collection: string, database?: string): StoredDocument<Readonly<T>>[] {
      const documents = collections.get(collectionKey(collection, database)) ?? [];
      return Array.from(documents, ([id, data]) => ({ id, data: data as Readonly<T> }));
    },

    /** Every document of every database. */
    all() {
      return Array.from(collections, ([key, documents]) => {
        const [database, collection] = key.split(/:(.*)/s);
        return Array.from(documents, ([id, data]) => {
          return { path: `${collection}/${id}`, data, database: database || undefined };
        });
      }).flat();
    },

    onChange(listener: (change: DocumentChange) => void) {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },

    /** Waits until the disk itself has everything, so that even a power cut loses nothing. */
    flush: journal.flush,
  };
}

const collectionKey = (collection: string, database = '') => `${database}:${collection}`;

function splitPath(path: string) {
  const parts = path.split('/');
  if (parts.length % 2 !== 0 || parts.includes('')) {
    throw new Error(`"${path}" is no document path: it needs pairs of collection and id, as in users/ann.`);
  }
  return { collection: parts.slice(0, -1).join('/'), id: parts[parts.length - 1] as string };
}
