import type { DateTime } from 'luxon';
import type { HistoryPagination } from '../../moments/store/historyState';

/** How much of a month lies in the part of the history that is loaded. */
export type WindowCoverage = 'none' | 'partial' | 'full';

interface Month {
  start: DateTime;
  end: DateTime;
  now: DateTime;
}

export function getWindowCoverage(
  window: HistoryPagination | undefined,
  { start, end, now }: Month,
): WindowCoverage {
  if (!window) return 'none';
  const [newest, oldest] = [window.startAt.toMillis(), window.endAt.toMillis()];
  // In the current month nothing can be newer than what the live history holds.
  if (end < now && newest < end.toMillis()) return 'none';
  if (oldest > end.toMillis()) return 'none';
  return window.reachedEnd || oldest <= start.toMillis() ? 'full' : 'partial';
}
