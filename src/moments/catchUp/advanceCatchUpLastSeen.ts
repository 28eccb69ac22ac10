import { MMKVStorage } from '../../core/MMKVStorage';
import { androidCatchUpEnabled } from '../../core/remoteConfig/values';
import { momentTimestampMillis } from '../../core/timestamps';
import type { HistoryStateV2 } from '../store/historyState';
import { computeLastSeenAdvance } from './computeLastSeenAdvance';

/** Notes that the user has seen all up to this time, in milliseconds. The mark never moves back. */
export function markSeenUpTo(millis: number) {
  const { getCatchUpLastSeen, setCatchUpLastSeen } = MMKVStorage.userPreferences;
  const mark = computeLastSeenAdvance(millis, getCatchUpLastSeen());
  if (mark !== null) setCatchUpLastSeen(mark);
}

/** Notes that the user has seen all up to the newest moment. */
export function advanceCatchUpLastSeen({ filteredAndSorted, moments }: HistoryStateV2) {
  const newest = moments[filteredAndSorted[0] ?? ''];
  if (newest && androidCatchUpEnabled()) markSeenUpTo(momentTimestampMillis(newest.date));
}
