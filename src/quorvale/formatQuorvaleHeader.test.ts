/*
 * Checks the one-line week title for a week inside one month, weeks that cross into a new month or
 * year, and Vietnamese, which repeats the month.
 */
import { DateTime } from 'luxon';
import { formatWeekRange } from './formatQuorvaleHeader';
import { getPickingWeek } from './store/pickingWeek';

test.each([
  ['2025-03-09', 'en-US', 'March 3 → 9, 2025'],
  ['2025-04-06', 'en-US', 'Mar 31 → Apr 6, 2025'],
  ['2026-01-04', 'en-GB', '29 Dec → 4 Jan, 2026'],
  ['2025-03-09', 'vi-VN', '3 thg 3 → 9 thg 3, 2025'],
])('the week that ends on %s is written in %s as %s', (sunday, locale, text) => {
  expect(formatWeekRange(getPickingWeek(DateTime.fromISO(sunday)), locale)).toBe(text);
});
