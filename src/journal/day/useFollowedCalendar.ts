import { type RefObject, useCallback, useEffect, useRef } from 'react';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import type { CalendarList } from '../calendar/Calendar';
import { useJournalingMonths, useLoadCalendarMonth } from '../JournalingProvider';
import { toMonthNumber } from '../store/dateKeys';
import { getMomentDay } from '../store/getMomentDay';

/** Loading begins when so few photos are left before the oldest known one. */
const NEAR_THE_END = 10;
/** The calendar draws other months behind the photos only while nobody moves them. */
const REST_MS = 400;

interface Input {
  calendar: RefObject<CalendarList | null>;
  focused: HistoryEntry | undefined;
  /** How many older photos are known. */
  olderCount: number;
}

/** Keeps the calendar at the month of the photo in view, and brings older photos before they are reached. */
export function useFollowedCalendar({ calendar, focused, olderCount }: Input) {
  const months = useJournalingMonths();
  const load = useLoadCalendarMonth();
  const monthNumber = focused && toMonthNumber(getMomentDay(focused));
  const index = months.findIndex((month) => toMonthNumber(month) === monthNumber);

  const next = months.find(
    ({ status }, place) => place > index && status !== 'fetched' && status !== 'failed',
  );
  useEffect(() => {
    if (!next || olderCount >= NEAR_THE_END) return;
    // An empty month can be there at once, and React gives up on long chains of effects that each draw again.
    const timer = setTimeout(load, 0, next);
    return () => clearTimeout(timer);
  }, [next, olderCount, load]);

  /** The day was opened there. */
  const shownMonth = useRef(monthNumber);
  const showMonth = useCallback(() => {
    if (index < 0 || shownMonth.current === monthNumber) return;
    shownMonth.current = monthNumber;
    calendar.current?.scrollToIndex({ index, animated: false, viewPosition: 0.5 });
  }, [calendar, index, monthNumber]);
  useEffect(() => {
    const timer = setTimeout(showMonth, REST_MS);
    return () => clearTimeout(timer);
  }, [showMonth]);

  return showMonth;
}
