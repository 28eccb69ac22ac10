import { momentTimestampMillis } from '../../core/timestamps';
import type { HistoryEntry } from '../../moments/store/historyEntry';

/** The day on which a moment was sent, where the phone is now. */
export function getMomentDay({ date }: Pick<HistoryEntry, 'date'>) {
  const time = new Date(momentTimestampMillis(date));
  return { year: time.getFullYear(), month: time.getMonth() + 1, day: time.getDate() };
}
