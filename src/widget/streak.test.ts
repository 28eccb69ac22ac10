/*
 * Checks which day a photo asks the server to count, how an unreadable streak is treated, how
 * listeners hear of a new one, and which numbers people see. The upload tests write the stored
 * text themselves, under the key that the code reads, so each sets its own starting point.
 */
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

/**
 * Ten minutes past midnight, so that twenty minutes earlier is 23:50 in the old year. The days as
 * numbers jump from 20261231 to 20270101 there, which simply subtracting 1 would get wrong.
 */
const newYear = DateTime.local(2027, 1, 1, 0, 10);
const yesterday = newYear.minus({ minutes: 20 });

// Each row gives when the photo was sent, the last day that counted, and the day to ask for, where
// null asks for nothing.
test.each([
  ['today’s first photo', newYear, 20261231, 20270101],
  ['today’s photo after a day without any', newYear, 20261230, 20270101],
  ['yesterday’s photo, without which the streak would end', yesterday, 20261230, 20261231],
  ['yesterday’s photo, though yesterday is counted', yesterday, 20261231, 20270101],
  ['an older photo', yesterday.minus({ days: 1 }), 20261230, 20270101],
  ['yesterday’s photo, after days of photos from another phone', yesterday, 20261220, 20261231],
  ['the first photo of all', yesterday, null, 20261231],
  ['another photo today', newYear, 20270101, null],
  ['a photo after a flight over the date line', newYear, 20270102, null],
])('%s asks for the day that keeps the streak right', async (_, sentAt, last, asked) => {
  jest.useFakeTimers({ now: newYear.toMillis() });
  // A `last` of null is stored as the text `null`, which reads back as having no streak.
  const streak = last && { count: 5, last_updated_yyyymmdd: last };
  await sharedStorage.set(WIDGET_SHARED_STORAGE_KEYS.STREAK, JSON.stringify(streak));
  expect(await getStreakUploadPayload(sentAt)).toEqual(asked && { update_streak_for_yyyymmdd: asked });
  jest.useRealTimers();
});

test('a streak that cannot be read keeps no photo from counting', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  // Cut off halfway, so parsing throws and `getStreak` answers null. No day counts then, and the
  // photo asks for today.
  await sharedStorage.set(WIDGET_SHARED_STORAGE_KEYS.STREAK, '{"count":');
  const today = getGregorianYYYYMMDD(DateTime.now());
  expect(await getStreakUploadPayload(DateTime.now())).toEqual({ update_streak_for_yyyymmdd: today });
});

test('tells each listener once of a new streak, which can be read by then', async () => {
  const heard: unknown[] = [];
  // Reads within the call, so a listener told before the new streak was stored would show up as a
  // wrong value.
  const listener = () => heard.push(getStreak());
  onStreakUpdated(listener);
  // Listeners are kept in a set, so adding the same one twice still calls it once, and a single
  // `stop` removes it.
  const stop = onStreakUpdated(listener);
  updateStreakData({ count: 7, last_updated_yyyymmdd: 20270101 });
  stop();
  updateStreakData({ count: 8, last_updated_yyyymmdd: 20270101 });
  expect(await Promise.all(heard)).toEqual([{ count: 7, last_updated_yyyymmdd: 20270101 }]);
});

// The last two columns are the count on display and the one for a caption. A caption adds the
// photo about to be sent unless today counts already: 5 + 1 after yesterday, 0 + 1 once the streak
// has ended.
test.each([
  ['nobody who has posted', null, 0, 1],
  ['today', 20270101, 5, 5],
  ['yesterday', 20261231, 5, 6],
  ['the day before', 20261230, 0, 1],
  ['tomorrow, before a flight over the date line', 20270102, 5, 5],
  ['a day further ahead, by a wrong clock', 20270103, 0, 1],
])('five days up to %s', (_, day, displayed, onCaption) => {
  const streak = day && { count: 5, last_updated_yyyymmdd: day };
  expect(getStreakDisplayCount(streak || null, newYear)).toBe(displayed);
  expect(getStreakCaptionCount(streak || null, newYear)).toBe(onCaption);
});
