/*
 * Pins what both age labels and the section dates say for fixed moments, with the clock stopped at
 * noon on 20 May 2024.
 */
import { DateTime } from 'luxon';
import { absoluteDateString, getShortDateString, monthAndYearString, shortDateString } from './dateLabels';

const now = DateTime.local(2024, 5, 20, 12);

// `shortDateString` reads `Date.now()` itself, so the clock has to stand at the same `now` that
// the other label is given.
beforeEach(() => jest.useFakeTimers({ now: now.toJSDate() }));
afterEach(() => jest.useRealTimers());

// At 45 days, floor(45 / 30) gives "a month", while the localized label is past its 28 days of
// weeks and shows the date.
test.each([
  [{ seconds: -5 }, 'a few seconds', 'Just now'],
  [{ seconds: 44 }, 'a few seconds', 'Just now'],
  [{ seconds: 89 }, '1m', '1m'],
  [{ minutes: 44 }, '44m', '44m'],
  [{ minutes: 89 }, '1h', '1h'],
  [{ hours: 21 }, '21h', '21h'],
  [{ hours: 35 }, '1d', '1d'],
  [{ days: 6 }, '6d', '6d'],
  [{ days: 27 }, 'a month', '3w'],
  [{ days: 45 }, 'a month', 'Apr 5'],
  [{ days: 59 }, 'a month', 'Mar 22'],
  [{ days: 100 }, '3 months', 'Feb 10'],
  [{ days: 547 }, 'a year', 'Nov 20, 2022'],
  [{ days: 729 }, 'a year', 'May 22, 2022'],
  [{ days: 800 }, '2 years', 'Mar 12, 2022'],
])('%j ago', (age, short, localized) => {
  const then = now.minus(age);
  expect([shortDateString(then), getShortDateString({ now, then })]).toEqual([short, localized]);
});

// Thai dates would count Buddhist years by default, 2567 for 2024.
test.each([
  ['en', 'Apr 5, 2024', 'April 2024'],
  ['ko', '2024년 4월 5일', '2024년 4월'],
  ['th', '5 เม.ย. 2024', 'เมษายน 2024'],
])('in %s a day has the year of its month', (locale, day, month) => {
  const then = DateTime.local(2024, 4, 5, { locale });
  expect([absoluteDateString({ now, then }), monthAndYearString(then)]).toEqual([day, month]);
});
