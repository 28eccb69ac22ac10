/*
 * Checks the calendar's pure calculations without drawing anything: the streak's days and ring
 * stops, the choice of holiday, the birthday and the size of a day. Dates and sizes are fixed, so
 * the results don't depend on when the tests run.
 */
import { DateTime } from 'luxon';
import { createMonths } from '../store/journalingState';
import { getDaySide } from './calendarMetrics';
import { buildStreakVisualization } from './days/buildStreakVisualization';
import { buildHolidayMaps } from './days/holidayMaps';
import { listCalendarDays } from './listCalendarDays';

/**
 * Now is Wednesday, 12 March 2025, at nine; the streak's last day is given as a number such as
 * 20250311.
 */
const streakOf = (count: number, last_updated_yyyymmdd: number, minimumVisualizationCount = 1) =>
  buildStreakVisualization({
    streak: { count, last_updated_yyyymmdd },
    now: DateTime.local(2025, 3, 12, 9),
    minimumVisualizationCount,
  });

test('a streak shades from week to week, with a flame on its first day and its length on the last', () => {
  const days = streakOf(20, 20250312);
  expect(days.size).toBe(20);
  expect(days.get('2025-02-21')).toEqual({ dayClass: 'beginning', ringStops: [0] });
  expect(days.get('2025-02-22')).toEqual({ dayClass: 'middle', ringStops: [0] });
  // The 20 days break into five rows, starting on 21 February, 23 February, 1 March, 2 March and 9
  // March. The three between the first and the last share the range from 0 to 1, a third each.
  expect(days.get('2025-02-28')?.ringStops).toEqual([0, 1 / 3]);
  expect(days.get('2025-03-01')?.ringStops).toEqual([1 / 3, 2 / 3]);
  expect(days.get('2025-03-08')?.ringStops).toEqual([2 / 3, 1]);
  expect(days.get('2025-03-12')).toEqual({ dayClass: 'end', ringStops: [0], count: 20 });
});

// A streak has to be longer than the minimum: one day is hidden with a minimum of 1 and shown with
// 0.
test.each([
  ['kept up until yesterday', streakOf(2, 20250311), ['2025-03-10', '2025-03-11']],
  ['that another time zone has counted on', streakOf(2, 20250313), ['2025-03-11', '2025-03-12']],
  ['that ended the day before', streakOf(9, 20250310), []],
  ['of a single day', streakOf(1, 20250312), []],
  ['of a single day where that is enough', streakOf(1, 20250312, 0), ['2025-03-12']],
])('a streak %s', (_, days, expected) => {
  expect([...days.keys()].sort()).toEqual(expected);
});

test('holidays come back every year unless they have one, and a birthday in February stays there', () => {
  const holiday = (name: string, year?: number) => ({
    name,
    icon_url: '',
    date_appearing: { year, month: 2, day: 14 },
  });
  const inputs = {
    holidayMaps: buildHolidayMaps([holiday('This year only', 2024), holiday('Every year')]),
    birthday: { monthIndex: 1, day: 29 },
    streakVisualizationByDay: new Map(),
    loadingStreak: false,
  };
  const [in2024, in2025] = [2024, 2025].map((year) =>
    createMonths({ year, month: 2 }, { year, month: 2 }).flatMap((month) => listCalendarDays(month, inputs)),
  );
  // Index 13 is the 14th. In 2024 both holidays fall on it and the one with a year wins.
  expect([in2024, in2025].map((days) => days?.[13]?.holiday?.name)).toEqual(['This year only', 'Every year']);
  expect(in2024?.at(-1)).toMatchObject({ day: 29, isBirthday: true });
  expect(in2025).toHaveLength(28);
  expect(in2025?.some(({ isBirthday }) => isBirthday)).toBe(false);
});

test('seven days fit beside each other in whole pixels', () => {
  // 390 less the paddings and six gaps leaves 281.42, or 40.2 a day; that is 120.6 pixels at a
  // ratio of 3, cut to 120, which makes 40.
  expect(getDaySide(390, 3)).toBe(40);
});
