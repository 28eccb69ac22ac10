/*
 * Pins down which configured items become reminders, when the streak is told, and which moment a
 * reminder gets. A fixed local time stands in for the present, and Math.random is replaced where
 * exact times are compared.
 */
import { DateTime } from 'luxon';
import { getDefaultStreakConfig } from '../core/remoteConfig/schemas';
import { buildReminders, computeFireTime } from './dailyReminders';

const now = DateTime.local(2024, 5, 20, 15, 30, 20);
const currentUser = { uid: 'ann', first_name: 'Ann', last_name: '' };

test('leaves out days and hours that do not exist, and numbers the rest', () => {
  const items = [
    { day: 0 },
    { day: 366 },
    { day: 365, hour: 23 },
    { day: 1, hour: 24 },
    { day: 1, hour: -1 },
    { day: 2, hour: 0 },
  ];
  // Three of the six items survive. The last part of each key counts survivors, so day 2 gets 2
  // and not its original position 5.
  const reminders = buildReminders({ currentUser, config: { items } }, now.toMillis());
  expect(reminders.map(({ notification_key }) => notification_key)).toEqual([
    'ann|0|0',
    'ann|365|1',
    'ann|2|2',
  ]);
});

test.each([
  [true, 3, null],
  [true, 4, 4],
  [false, 4, null],
])('streaks on: %s, a streak of %s is told as %s', (enabled, count, told) => {
  // The count has to exceed the limit of 3: a streak of 3 stays untold, one of 4 is told.
  const config = { ...getDefaultStreakConfig(), enabled, minimumDisplayCount: 3 };
  const streak = { value: { count }, config };
  const [reminder] = buildReminders({ currentUser, config: { items: [{ day: 0 }] }, streak }, now.toMillis());
  expect(reminder?.streak_count).toBe(told);
});

test('fires at a fitting time of the day, or at once while testing', () => {
  const fireTime = (hour?: number) =>
    DateTime.fromMillis(computeFireTime({ day: 2, hour }, now.toMillis())).toFormat('yyyy-MM-dd HH:mm:ss');
  const random = jest.spyOn(Math, 'random');
  random.mockReturnValue(0);
  expect([fireTime(), fireTime(8)]).toEqual(['2024-05-22 10:00:00', '2024-05-22 08:00:00']);
  // Close to the upper end: 10 + floor(11.99) is 21 hours, floor(30.99) is 30 minutes and
  // floor(59.99) is 59 seconds.
  random.mockReturnValue(0.9999);
  expect([fireTime(), fireTime(8)]).toEqual(['2024-05-22 21:30:59', '2024-05-22 08:30:59']);
  random.mockRestore();
  // 15 seconds plus one minute for each of the two days makes 135,000 ms.
  expect(computeFireTime({ day: 2 }, now.toMillis(), true)).toBe(now.toMillis() + 135_000);
});
