/*
 * Joins a month's moments with the holidays, the birthday and the streak into one record per day.
 * Moments, streak days and holidays of a single year are all found by the same day key, so each
 * source must build its keys alike.
 */
import type { HistoryEntry } from '../../moments/store/historyEntry';
import type { BirthdayMonthDay } from '../../profile/birthday/birthdayMonthDay';
import type { JournalHoliday } from '../remoteValues';
import { toDayKey } from '../store/dateKeys';
import type { JournalingMonth } from '../store/journalingState';
import type { StreakDayVisualization } from './days/buildStreakVisualization';
import { type HolidayMaps, toRecurrentKey } from './days/holidayMaps';
import { countDays } from './monthSlots';

/** What all months share. */
export interface CalendarRenderInputs {
  holidayMaps: HolidayMaps;
  birthday: BirthdayMonthDay | null;
  streakVisualizationByDay: ReadonlyMap<string, StreakDayVisualization>;
  loadingStreak: boolean;
}

export interface CalendarDay {
  day: number;
  /** The one that stands for the day. */
  moment?: HistoryEntry;
  holiday?: JournalHoliday;
  isBirthday: boolean;
  streakVisualization?: StreakDayVisualization;
}

/** What each day of a month shows, from the first to the last. */
export function listCalendarDays(
  { year, month, momentsByDay, topMomentUidByDay }: JournalingMonth,
  { holidayMaps, birthday, streakVisualizationByDay }: CalendarRenderInputs,
): CalendarDay[] {
  return Array.from({ length: countDays({ year, month }) }, (_, index) => {
    // The month counts from 1 here but from 0 in the birthday, hence the `month - 1` below.
    const date = { year, month, day: index + 1 };
    const key = toDayKey(date);
    // If none of the day's moments has this uid, the day gets no moment.
    const topUid = topMomentUidByDay[key];
    // A holiday for this very year goes before a recurrent one. Without a birthday the first
    // comparison already fails, so `monthIndex` isn't read from null.
    return {
      day: date.day,
      moment: momentsByDay[key]?.find(({ canonical_uid }) => canonical_uid === topUid),
      holiday: holidayMaps.specific.get(key) ?? holidayMaps.recurrent.get(toRecurrentKey(date)),
      isBirthday: birthday?.day === date.day && birthday.monthIndex === month - 1,
      streakVisualization: streakVisualizationByDay.get(key),
    };
  });
}
