import { historyEntriesCollection } from '../../../core/paths';
import { getDocs, query, where } from '../../../native/documents';
import type { HistoryEntry } from '../historyEntry';
import { readHistoryEntries } from './readHistoryEntries';

/** Looks at the server for what the user sent, however far back in the history it is. */
export async function findOwnMoment(uid: string, md5: string): Promise<HistoryEntry | undefined> {
  const entries = query(historyEntriesCollection<HistoryEntry>(uid), where('md5', '==', md5));
  const { docs } = await getDocs(entries, { source: 'server' });
  return readHistoryEntries(docs).find(({ user }) => user === uid);
}
