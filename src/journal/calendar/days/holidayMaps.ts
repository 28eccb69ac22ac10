/*
 * Sorts holidays into two lookups, so that a day finds its own by key instead of searching the
 * list.
 */
import type { JournalHoliday } from '../../remoteValues';
import { DateKeyFormat, generateDateKey, toDayKey } from '../../store/dateKeys';

export interface HolidayMaps {
  /** By "MM-DD", for every year. */
  recurrent: ReadonlyMap<string, JournalHoliday>;
  /** By "YYYY-MM-DD". */
  specific: ReadonlyMap<string, JournalHoliday>;
}

export function buildHolidayMaps(holidays: readonly JournalHoliday[]): HolidayMaps {
  const recurrent = new Map<string, JournalHoliday>();
  const specific = new Map<string, JournalHoliday>();
  for (const holiday of holidays) {
    const { year, month, day } = holiday.date_appearing;
    // A missing year, or 0, makes it recurrent. If two holidays in one map share a date, the later
    // in the list wins.
    if (year) specific.set(toDayKey({ year, month, day }), holiday);
    else recurrent.set(toRecurrentKey({ month, day }), holiday);
  }
  return { recurrent, specific };
}

export const toRecurrentKey = (date: { month: number; day: number }) =>
  generateDateKey({ date, keyFormat: DateKeyFormat.MONTH_DAY });
