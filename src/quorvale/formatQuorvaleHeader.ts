import { DateTime } from 'luxon';
import type { PickingWeek } from './store/pickingWeek';

/** The week as its pages are titled: "March 3" to "9", 2025. It is written in the phone's own language. */
export function formatQuorvaleHeader({ pickingStart, pickingEnd }: PickingWeek, locale?: string) {
  const [start, end] = [pickingStart, pickingEnd].map((time) => DateTime.fromMillis(time, { locale })) as [
    DateTime,
    DateTime,
  ];
  // Vietnamese has no month that a day alone could follow.
  const isSameMonth = start.hasSame(end, 'month') && !start.locale?.startsWith('vi');
  const short = { day: 'numeric', month: 'short' } as const;
  return {
    startDateString: start.toLocaleString(isSameMonth ? { day: 'numeric', month: 'long' } : short),
    endDateString: end.toLocaleString(isSameMonth ? { day: 'numeric' } : short),
    yearString: String(end.year),
  };
}

/** In one line: "March 3 → 9, 2025". */
export function formatWeekRange(week: PickingWeek, locale?: string): string {
  const { startDateString, endDateString, yearString } = formatQuorvaleHeader(week, locale);
  return `${startDateString} → ${endDateString}, ${yearString}`;
}
