import type { DocumentStore } from './documents/store';
import { privateRecords } from './privateRecords';

export interface OutboxEntry {
  kind: 'text message' | 'mail' | 'push' | 'report';
  /** A phone number, an address, or the uid of who gets a push. */
  to: string;
  text: string;
  /** What the text asks to type in or to open. */
  code?: string;
  link?: string;
  /** The data of a push, the fields of a report. */
  data?: object;
  sentAt: string;
}

const MOST_ENTRIES = 500;

export type Outbox = ReturnType<typeof createOutbox>;

/** Everything that the hosted services would deliver to people; read at `/outbox`. */
export function createOutbox(documents: DocumentStore) {
  const records = privateRecords<OutboxEntry>(documents, 'outbox');
  return {
    add(entry: Omit<OutboxEntry, 'sentAt'>) {
      const entries = records.list();
      const last = Number(entries.at(-1)?.id ?? 0);
      if (entries.length >= MOST_ENTRIES) records.delete(entries[0]?.id as string);
      records.set(String(last + 1), { ...entry, sentAt: new Date().toISOString() });
    },

    /** Newest first. */
    list(to?: string): OutboxEntry[] {
      const entries = records.list().map(({ data }) => data);
      return entries.filter((entry) => to === undefined || entry.to === to).reverse();
    },
  };
}
