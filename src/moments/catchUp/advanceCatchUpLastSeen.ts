import { MMKVStorage } from '../../core/MMKVStorage';
import { androidCatchUpEnabled } from '../../core/remoteConfig/values';
import { momentTimestampMillis } from '../../core/timestamps';
import type { MomentItem } from '../feed/historyItems';
import { computeLastSeenAdvance } from './computeLastSeenAdvance';

/** Notes that the user has seen all up to this time, in milliseconds. The mark never moves back. */
export function markSeenUpTo(millis: number) {
  const { getCatchUpLastSeen, setCatchUpLastSeen } = MMKVStorage.userPreferences;
  const mark = computeLastSeenAdvance(millis, getCatchUpLastSeen());
  if (mark !== null) setCatchUpLastSeen(mark);
}

/** Notes that a friend's moment was on the screen. */
export function advanceCatchUpLastSeen({ date }: Pick<MomentItem, 'date'>) {
  if (androidCatchUpEnabled()) markSeenUpTo(momentTimestampMillis(date));
}
