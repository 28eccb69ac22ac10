/*
 * Turns raw documents into history entries: each is read with the schema, those that give nothing
 * drop out, and the rest pass through `withoutGivenUp` with the signed-in user's uid.
 */
import { readRecord } from '../../../core/records';
import { getCurrentUser } from '../../../native/auth';
import { withoutGivenUp } from '../../upload/givenUpPhotos';
import type { HistoryEntry } from '../historyEntry';
import { HistoryEntrySchema } from '../historyEntrySchema';

export const readHistoryEntries = (documents: readonly { data(): unknown }[]): HistoryEntry[] =>
  withoutGivenUp(
    getCurrentUser()?.uid,
    documents.flatMap((document) => readRecord(HistoryEntrySchema, document.data(), 'a moment') ?? []),
  );
