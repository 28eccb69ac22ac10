import { MMKVStorage } from '../../core/MMKVStorage';
import { androidCatchUpEnabled } from '../../core/remoteConfig/values';
import { momentTimestampMillis } from '../../core/timestamps';
import type { HistoryStateV2 } from '../store/historyState';
import { computeLastSeenAdvance } from './computeLastSeenAdvance';

/** Notes that the user has seen all up to the newest moment. The mark never moves back. */
export function advanceCatchUpLastSeen({ filteredAndSorted, moments }: HistoryStateV2) {
  const newest = moments[filteredAndSorted[0] ?? ''];
  if (!newest || !androidCatchUpEnabled()) return;
  const { getCatchUpLastSeen, setCatchUpLastSeen } = MMKVStorage.userPreferences;
  const mark = computeLastSeenAdvance(momentTimestampMillis(newest.date), getCatchUpLastSeen());
  if (mark !== null) setCatchUpLastSeen(mark);
}
