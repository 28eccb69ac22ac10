import { readRecord } from '../../../core/records';
import type { HistoryEntry } from '../historyEntry';
import { HistoryEntrySchema } from '../historyEntrySchema';

export const readHistoryEntries = (documents: readonly { data(): unknown }[]): HistoryEntry[] =>
  documents.flatMap((document) => readRecord(HistoryEntrySchema, document.data(), 'a moment') ?? []);
