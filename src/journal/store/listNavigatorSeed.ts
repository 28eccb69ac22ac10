import { momentTimestampMillis } from '../../core/timestamps';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import type { JournalingState } from './journalingState';

/** The moments through which the days are paged, newest first. */
export const listNavigatorSeed = (momentsByUid: JournalingState['momentsByUid']): HistoryEntry[] =>
  Object.values(momentsByUid)
    .filter(({ thumbnail_url }) => thumbnail_url)
    .sort(
      (a, b) =>
        momentTimestampMillis(b.date) - momentTimestampMillis(a.date) ||
        (a.canonical_uid < b.canonical_uid ? -1 : 1),
    );
