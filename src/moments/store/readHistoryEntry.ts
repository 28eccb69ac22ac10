import { logger } from '../../core/logger';
import type { HistoryEntry } from './historyEntry';

/** The entry of a document. One without a picture is reported and shown all the same. */
export function readHistoryEntry(document: { data(): HistoryEntry }): HistoryEntry {
  const entry = document.data();
  if (typeof entry.thumbnail_url !== 'string') {
    logger.error(new Error(`Moment has non-string thumbnail_url: ${typeof entry.thumbnail_url}`));
  }
  return entry;
}
