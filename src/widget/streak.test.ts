import { DateTime } from 'luxon';
import { getGregorianYYYYMMDD } from '../core/dates';
import { sharedStorage } from '../native/sharedStorage';
import {
  getStreak,
  getStreakCaptionCount,
  getStreakDisplayCount,
  getStreakUploadPayload,
  onStreakUpdated,
  updateStreakData,
} from './streak';
import { WIDGET_SHARED_STORAGE_KEYS } from './widgetBridge';

const today = getGregorianYYYYMMDD(DateTime.now());
const askForToday = { update_streak_for_yyyymmdd: today };

test('a post asks to count today until the server has counted it', async () => {
  expect(await getStreakUploadPayload()).toEqual(askForToday);
  updateStreakData({ count: 4, last_updated_yyyymmdd: today - 1 });
  expect(await getStreakUploadPayload()).toEqual(askForToday);
  updateStreakData({ count: 5, last_updated_yyyymmdd: today });
  expect(await getStreakUploadPayload()).toBeNull();

  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  await sharedStorage.set(WIDGET_SHARED_STORAGE_KEYS.STREAK, '{"count":');
  expect(await getStreakUploadPayload()).toEqual(askForToday);
});

test('tells each listener once of a new streak, which can be read by then', async () => {
  const heard: unknown[] = [];
  const listener = () => heard.push(getStreak());
  onStreakUpdated(listener);
  const stop = onStreakUpdated(listener);
  updateStreakData({ count: 7, last_updated_yyyymmdd: today });
  stop();
  updateStreakData({ count: 8, last_updated_yyyymmdd: today });
  expect(await Promise.all(heard)).toEqual([{ count: 7, last_updated_yyyymmdd: today }]);
});

const newYear = DateTime.local(2027, 1, 1, 9);

test.each([
  ['nobody who has posted', null, 0, 1],
  ['today', 20270101, 5, 5],
  ['yesterday', 20261231, 5, 6],
  ['the day before', 20261230, 0, 1],
  ['tomorrow, by another clock', 20270102, 0, 1],
])('five days up to %s', (_, day, displayed, onCaption) => {
  const streak = day && { count: 5, last_updated_yyyymmdd: day };
  expect(getStreakDisplayCount(streak || null, newYear)).toBe(displayed);
  expect(getStreakCaptionCount(streak || null, newYear)).toBe(onCaption);
});
