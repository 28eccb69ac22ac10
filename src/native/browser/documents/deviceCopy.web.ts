import { type DBSchema, type IDBPObjectStore, openDB } from 'idb';
import { type DocumentQuery, inQueryOrder, matchesQuery, sortKey } from '../../../../backend/documents/query';
import { keepOpen } from '../keepOpen';
import { type LocalDocument, toLocalDocument } from './localDocument';

interface DocumentRecord {
  collection: string;
  id: string;
  text: string;
  /** One entry for each field that can put the document in order. */
  order: [collection: string, field: string, key: string | number][];
}

interface Schema extends DBSchema {
  documents: { key: [string, string]; value: DocumentRecord; indexes: { order: IDBValidKey } };
  owner: { key: string; value: string };
}

type Documents = IDBPObjectStore<Schema, ['documents'], 'documents', 'readonly' | 'readwrite'>;
type WritableDocuments = IDBPObjectStore<Schema, ['documents'], 'documents', 'readwrite'>;

export type DeviceCopy = ReturnType<typeof openDeviceCopy>;

/** The documents that this device has seen. They belong to one user: opened for another, it starts empty. */
export function openDeviceCopy(uid: string) {
  const open = keepOpen((onClosed) => openFor(uid, onClosed));
  let isClosed = false;

  async function change(write: (documents: WritableDocuments) => Promise<unknown>) {
    if (isClosed) return;
    try {
      const database = await open();
      const transaction = database.transaction('documents', 'readwrite');
      await Promise.all([write(transaction.store), transaction.done]);
    } catch (cause) {
      // A full disk must not take away what the server has just answered.
      console.warn('This device could not keep the documents it read; offline they will be missing.', cause);
    }
  }

  return {
    async read(query: DocumentQuery): Promise<LocalDocument[]> {
      const database = await open();
      const found: LocalDocument[] = [];
      await walk(database.transaction('documents').store, query, (document) => {
        found.push(document);
        return found.length !== query.limit;
      });
      return found;
    },

    /** Takes a whole answer of the server. What lies in its range without being part of it was deleted. */
    keepAnswer: (query: DocumentQuery, answer: LocalDocument[]) =>
      change(async (documents) => {
        const fresh = new Map(answer.map((document) => [document.id, document]));
        const last = answer.length === query.limit ? answer[answer.length - 1] : undefined;
        const compare = inQueryOrder(query);
        const gone: string[] = [];
        await walk(documents, query, (held) => {
          if (last && compare(held, last) > 0) return false;
          if (!fresh.has(held.id)) gone.push(held.id);
          else if (fresh.get(held.id)?.text === held.text) fresh.delete(held.id);
          return true;
        });
        await write(documents, query, [...fresh.values()], gone);
      }),

    keepChanges: (query: DocumentQuery, changed: LocalDocument[], deleted: string[]) =>
      change((documents) => write(documents, query, changed, deleted)),

    /** Forgets everything and keeps nothing more. */
    clear() {
      change((documents) => documents.clear());
      isClosed = true;
    },
  };
}

async function openFor(uid: string, onClosed: () => void) {
  const database = await openDB<Schema>('documents', 1, {
    upgrade(created) {
      const documents = created.createObjectStore('documents', { keyPath: ['collection', 'id'] });
      documents.createIndex('order', 'order', { multiEntry: true });
      created.createObjectStore('owner');
    },
    terminated: onClosed,
  });
  const transaction = database.transaction(['documents', 'owner'], 'readwrite');
  const owner = transaction.objectStore('owner');
  if ((await owner.get('uid')) !== uid) {
    transaction.objectStore('documents').clear();
    owner.put(uid, 'uid');
  }
  await transaction.done;
  return database;
}

const collectionKey = ({ database = '', collection }: DocumentQuery) => `${database}:${collection}`;

function write(
  documents: WritableDocuments,
  query: DocumentQuery,
  changed: LocalDocument[],
  deleted: string[],
) {
  const collection = collectionKey(query);
  return Promise.all([
    ...deleted.map((id) => documents.delete([collection, id])),
    ...changed.map(({ id, text, data }) => {
      const order = Object.entries(data).flatMap(([field, value]): DocumentRecord['order'] => {
        const key = sortKey(value);
        return key === undefined ? [] : [[collection, field, key]];
      });
      return documents.put({ collection, id, text, order });
    }),
  ]);
}

/** A damaged row counts as missing: the server's next answer writes it anew. */
function readRow(record: DocumentRecord): LocalDocument | undefined {
  try {
    return toLocalDocument(record);
  } catch (cause) {
    console.warn(`This device's copy of ${record.collection}/${record.id} can't be read.`, cause);
    return undefined;
  }
}

/** Visits the matching documents in the query's order until `visit` returns false. */
async function walk(documents: Documents, query: DocumentQuery, visit: (document: LocalDocument) => boolean) {
  const isDescending = query.order?.direction === 'desc';
  const source = query.order ? documents.index('order') : documents;
  const goOn = (record: DocumentRecord) => {
    const document = readRow(record);
    return !document || !matchesQuery(query, document) || visit(document);
  };
  if (query.limit === undefined) {
    // All at once takes half the time of one after the other.
    const records = await source.getAll(rangeOf(query));
    if (isDescending) records.reverse();
    records.every(goOn);
    return;
  }
  // One after the other reads no further than it must: a first page costs the same in a long history.
  let cursor = await source.openCursor(rangeOf(query), isDescending ? 'prev' : 'next');
  while (cursor && goOn(cursor.value)) cursor = await cursor.continue();
}

/** An array comes after every text and number, so it closes a range of keys that begin alike. */
const END: IDBValidKey = [];

function rangeOf(query: DocumentQuery) {
  const collection = collectionKey(query);
  if (query.id !== undefined) return IDBKeyRange.only([collection, query.id]);
  if (!query.order) return IDBKeyRange.bound([collection], [collection, END]);
  const { field, direction } = query.order;
  const [lowest, highest] = direction === 'desc' ? [query.end, query.start] : [query.start, query.end];
  return IDBKeyRange.bound(
    [collection, field, ...(lowest ? [sortKey(lowest.value) as IDBValidKey] : [])],
    [collection, field, highest ? (sortKey(highest.value) as IDBValidKey) : END],
  );
}
