import { Timestamp } from './timestamp';

export type DocumentData = Readonly<Record<string, unknown>>;

export interface StoredDocument<T = DocumentData> {
  id: string;
  data: T;
}

export interface Cursor {
  value: Timestamp | number;
  inclusive: boolean;
}

/** Which documents of a collection, in which order. Without an order they come by their ids. */
export interface DocumentQuery {
  database?: string;
  collection: string;
  /** Only the document with this id. */
  id?: string;
  where: { field: string; value: string | number | boolean }[];
  order?: { field: string; direction: 'asc' | 'desc' };
  start?: Cursor;
  end?: Cursor;
  limit?: number;
}

/** Only times and numbers put documents in order; one without such a value is left out of an ordered query. */
export function sortKey(value: unknown): string | number | undefined {
  if (value instanceof Timestamp) return value.valueOf();
  return typeof value === 'number' ? value : undefined;
}

export function matchesQuery(query: DocumentQuery, { id, data }: StoredDocument): boolean {
  const { where, order, start, end } = query;
  if (query.id !== undefined && query.id !== id) return false;
  if (!where.every(({ field, value }) => data[field] === value)) return false;
  if (!order) return true;
  const key = sortKey(data[order.field]);
  if (key === undefined) return false;
  const sign = order.direction === 'desc' ? -1 : 1;
  const isWithin = (distance: number, { inclusive }: Cursor) => (inclusive ? distance >= 0 : distance > 0);
  return (
    (!start || isWithin(sign * compareKeys(key, sortKey(start.value)), start)) &&
    (!end || isWithin(sign * compareKeys(sortKey(end.value), key), end))
  );
}

export function inQueryOrder({ order }: DocumentQuery) {
  const sign = order?.direction === 'desc' ? -1 : 1;
  return (a: StoredDocument, b: StoredDocument) => {
    const byValue = order ? compareKeys(sortKey(a.data[order.field]), sortKey(b.data[order.field])) : 0;
    return sign * (byValue || compareKeys(a.id, b.id));
  };
}

export function runQuery(query: DocumentQuery, documents: StoredDocument[]): StoredDocument[] {
  return documents
    .filter((document) => matchesQuery(query, document))
    .sort(inQueryOrder(query))
    .slice(0, query.limit);
}

type Key = string | number | undefined;

/** Numbers come before times, as in the index of the device's copy. */
function compareKeys(a: Key, b: Key): number {
  if (a === b || a === undefined || b === undefined) return 0;
  if (typeof a !== typeof b) return typeof a === 'number' ? -1 : 1;
  return a < b ? -1 : 1;
}
