/*
 * Loads one month from the history window if that covers it, else from the phone's cache, and then
 * from the server unless the cached copy is known to be whole. onMoments is called at most twice,
 * and the second call brings the whole set again, not just an addition. A server read of a
 * completed month leaves its count behind, and this count lets a later load do without the server.
 * When the server read fails the promise rejects, so the caller has to handle it.
 */
import { DateTime } from 'luxon';
import { logger } from '../../core/logger';
import { fetchMomentsByDateRange } from '../../core/paths';
import { cache } from '../../core/stores/cache';
import { momentTimestampMillis } from '../../core/timestamps';
import type { OwnHistoryWindow } from '../../moments/store/getOwnHistoryWindow';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { Timestamp } from '../../native/documents';
import { logJournalCalendarMonthLoaded, logJournalMomentsLoaded } from '../../telemetry/events/journal';
import { androidJournalingCachedMonths } from '../remoteValues';
import { toYearMonthKey, type YearMonth } from './dateKeys';
import { getWindowCoverage } from './getWindowCoverage';

interface MonthLoad {
  uid: string;
  month: YearMonth;
  /** What the history feed has loaded already. */
  historyWindow: OwnHistoryWindow;
  /** Comes again with more when the first moments are the phone's own copy. */
  onMoments: (moments: HistoryEntry[], serverConfirmed: boolean) => void;
}

/** Brings the user's own moments of a month from the nearest source that has all of them. */
export async function loadMonth({ uid, month, historyWindow, onMoments }: MonthLoad): Promise<void> {
  const now = DateTime.now();
  const start = DateTime.local(month.year, month.month);
  // The last millisecond of the month, so the comparisons below include both ends.
  const end = start.endOf('month');
  const [startMillis, endMillis] = [start.toMillis(), end.toMillis()];
  const { pagination, ownMoments } = historyWindow;
  const coverage = getWindowCoverage(pagination, { start, end, now });
  // Without coverage this stays empty even if some moments fall into the month, since the whole
  // month is then read anyway.
  const inWindow = ownMoments.filter(({ date }) => {
    const time = momentTimestampMillis(date);
    return coverage !== 'none' && time >= startMillis && time <= endMillis;
  });
  const reportLoaded = () =>
    logJournalCalendarMonthLoaded({
      ...month,
      monthsFromCurrent: Math.abs(Math.round(start.diff(now.startOf('month'), 'months').months)),
      windowCoverage: coverage,
    });

  if (coverage !== 'none') logJournalMomentsLoaded({ momentsCount: inWindow.length, source: 'window' });
  if (coverage === 'full') {
    onMoments(inWindow, true);
    reportLoaded();
    return;
  }

  // The window already has what is newer, so the read ends at its oldest point: if it reaches back
  // to the 20th, only the days from the 1st to the 20th are read.
  const oldestLoaded = coverage === 'partial' ? pagination?.endAt : undefined;
  const read = async (source: 'cache' | 'server') => {
    const { moments } = await fetchMomentsByDateRange<HistoryEntry>({
      uid,
      user: uid,
      start: Timestamp.fromMillis(startMillis),
      end: oldestLoaded ?? Timestamp.fromMillis(endMillis),
      options: { source },
    });
    return moments;
  };

  // The current month can still grow, and a partial read counts only a part of the month, so
  // neither count could prove a copy whole.
  const isCacheable = coverage === 'none' && end < now && isWithinCachedMonths(start, now);
  const known = isCacheable ? cache.getJournalingMonthCount(uid, toYearMonthKey(month)) : null;
  // A cache read that fails counts as an empty copy.
  const copied = await read('cache').catch(() => []);
  // The phone's copy may have gaps; it is whole when it has as many moments as the server once had.
  const isWhole =
    known?.startMillis === startMillis && known.endMillis === endMillis && known.count === copied.length;
  // An empty copy is reported only when the kept count is 0 too. Otherwise it could pass for a
  // month without photos while the server is still being asked.
  if (copied.length > 0 || isWhole) {
    onMoments([...inWindow, ...copied], isWhole);
    logJournalMomentsLoaded({ momentsCount: copied.length, source: 'cache' });
  }

  if (!isWhole) {
    const stored = await read('server');
    onMoments([...inWindow, ...stored], true);
    logJournalMomentsLoaded({ momentsCount: stored.length, source: 'server' });
    if (isCacheable) {
      // The bounds are kept with the count because another time zone shifts them, and the count
      // then no longer fits the month.
      const count = { count: stored.length, startMillis, endMillis };
      cache.setJournalingMonthCount(uid, toYearMonthKey(month), count);
    }
  }
  reportLoaded();
}

/** So many completed months may be shown from the phone's copy alone. */
function isWithinCachedMonths(start: DateTime, now: DateTime): boolean {
  const months = androidJournalingCachedMonths();
  // Zero is valid and turns the shortcut off without an error.
  if (!Number.isInteger(months) || months < 0) {
    logger.error(new Error(`Invalid android_journaling_cached_months: ${months}`));
    return false;
  }
  // In May with a value of 2 the limit is 1 March, so March and April qualify.
  return months > 0 && start >= now.startOf('month').minus({ months });
}
