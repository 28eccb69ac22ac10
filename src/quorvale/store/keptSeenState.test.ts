/*
 * Checks what readSeenState and readUnsentWeek make of stored records: of the same week, of
 * another week, absent or damaged. The records are written through the real cache, which is
 * emptied before each test.
 */
import { DateTime } from 'luxon';
import { clearMMKVUserData } from '../../core/MMKVStorage';
import { cache, cacheMMKV } from '../../core/stores/cache';
import { readSeenState } from './keptSeenState';
import { getPickingWeek } from './pickingWeek';
import { keepUnsentWeek, readUnsentWeek } from './unsentWeek';

/**
 * Both dates are Sundays, so each gives the ISO week that ends on it: weeks 1 and 2 of 2025.
 */
const weekOf = (sunday: string) => getPickingWeek(DateTime.fromISO(sunday));
const [last, week] = ['2025-01-05', '2025-01-12'].map(weekOf) as [
  ReturnType<typeof weekOf>,
  ReturnType<typeof weekOf>,
];

beforeEach(() => clearMMKVUserData());

test('a start knows what was seen and left unsent this week; in a new week all is new', () => {
  // With nothing stored, `seenPosts` is null and not empty: the phone knows nothing, which differs
  // from knowing that nothing was seen.
  expect(readSeenState(week)).toEqual({ seenPosts: null, lastSeenReactions: {}, lastSeenComment: null });

  cache.setQuorvaleSeenPosts({ ...week, seenPosts: { post: 1 } });
  cache.setQuorvaleLastSeenReactions({ ...week, lastSeenReactions: { photo: 2 } });
  cache.setQuorvaleLastSeenComment(3);
  expect(readSeenState(week)).toEqual({
    seenPosts: { post: 1 },
    lastSeenReactions: { photo: 2 },
    lastSeenComment: 3,
  });
  // The records belong to the other week, so posts and reactions start empty. The comment's time
  // is stored without a week and stays.
  expect(readSeenState(last)).toEqual({ seenPosts: {}, lastSeenReactions: {}, lastSeenComment: 3 });

  const photos = [{ uri: 'content://photos/1', width: 60, height: 60, takenAt: 4 }];
  keepUnsentWeek('ada', week, photos);
  expect([week, last].map((one) => readUnsentWeek('ada', one))).toEqual([photos, []]);
});

test('what is damaged counts as unknown, and is reported', () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  // The week is right but a time is a string, so it is the schema that turns the record down.
  cache.setQuorvaleSeenPosts({ ...week, seenPosts: { post: 'yesterday' } });
  cacheMMKV.set('quorvale/last_seen_reactions', '{');
  expect(readSeenState(week)).toMatchObject({ seenPosts: null, lastSeenReactions: {} });
  // One report for each record. The second is no valid JSON, so it can't get as far as the check
  // of its times.
  expect(log).toHaveBeenCalledTimes(2);
  log.mockRestore();
});
