/*
 * Logs the opening of a day, with its date, holiday, streak and distance from today.
 */
import { DateTime } from 'luxon';
import type { HistoryEntry } from '../../../moments/store/historyEntry';
import { logJournalCalendarDayOpened } from '../../../telemetry/events/journal';
import { getMomentDay } from '../../store/getMomentDay';
import type { CalendarDay } from '../listCalendarDays';

export function reportOpenedDay(
  moment: HistoryEntry,
  { holiday, streakVisualization }: Pick<CalendarDay, 'holiday' | 'streakVisualization'>,
) {
  const date = getMomentDay(moment);
  // Counting from midnight keeps the hour of the press out of the result; a past day comes out
  // positive, today as 0.
  const age = DateTime.now().startOf('day').diff(DateTime.fromObject(date), 'days').days;
  logJournalCalendarDayOpened({
    ...date,
    holiday: holiday?.name,
    withinStreak: streakVisualization !== undefined,
    // A day with a change to or from summer time has no 24 hours.
    daysFromCurrent: Math.abs(Math.round(age)),
  });
}
