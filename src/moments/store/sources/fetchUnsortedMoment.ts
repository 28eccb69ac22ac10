/*
 * Reads a single history document by its id and, if a valid moment comes out of it, dispatches
 * that as 'unsortedMomentsFetch/finish'. A failed read is logged and ends there.
 */
import type { Dispatch } from 'react';
import { logDocumentFailure } from '../../../core/logDocumentFailure';
import { historyEntry } from '../../../core/paths';
import { getDoc } from '../../../native/documents';
import type { HistoryEntry } from '../historyEntry';
import type { HistoryActionV2 } from '../historyState';
import { readHistoryEntries } from './readHistoryEntries';

/** Reads one moment of the user's history, wherever in it that is. */
export async function fetchUnsortedMoment(
  uid: string,
  momentUid: string,
  dispatch: Dispatch<HistoryActionV2>,
) {
  try {
    const document = await getDoc(historyEntry<HistoryEntry>(uid, momentUid));
    // The lone document goes through the list reader, so one that is missing and one that the
    // reader drops both leave `moment` undefined.
    const [moment] = document.exists() ? readHistoryEntries([document]) : [];
    if (moment) dispatch({ type: 'unsortedMomentsFetch/finish', moment });
  } catch (error) {
    logDocumentFailure('Unsorted moment fetch error.', error);
  }
}
