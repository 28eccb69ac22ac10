/*
 * Checks how the moments of a film are chosen, loaded and kept. The picker is tested alone on
 * made-up moments; the other tests go through a test backend, and the last two through the query
 * options as well, where picks outlive a single query. The events cover the last calendar month
 * unless a test sets its own end.
 */
import { DateTime } from 'luxon';
import { momentsIn } from '../../../backend/moments';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { addSampleYear } from '../../../backend/samples/sampleYear';
import { startTestBackend } from '../../../scripts/test/backend';
import { createQueryClient } from '../../core/queryCache';
import { signInWithEmailAndPassword } from '../../native/auth';
import { phone } from '../../native/browser/phone';
import { Timestamp } from '../../native/documents';
import { fetchRewindMoments } from './fetchRewindMoments';
import { type IsShown, pickRewindMoments } from './pickRewindMoments';
import { rewindMomentsOptions } from './rewindMomentsOptions';
import type { RewindEvent } from './rewindRecords';

const backend = startTestBackend();
/**
 * The first of last month, so that a film of that month is already over and its picks may be kept.
 */
const start = DateTime.now().minus({ months: 1 }).startOf('month');

/**
 * The cast hides that `startAt` and `endAt` are missing. `getTimeRange` does not need them as long
 * as both absolute dates are set.
 */
const eventWith = (playbackConfig: Partial<RewindEvent['playbackConfig']>, fetchMode: 'full' | 'sample') =>
  ({
    uid: 'rewind',
    fetchMode,
    playbackConfig: { absoluteStartDate: start, absoluteEndDate: start.endOf('month'), ...playbackConfig },
  }) as RewindEvent;

// The user's own get the larger of half the count, rounded down, and what friends leave free. For
// 7 of 200 and 200 that is 3, and friends fill the other 4; for 120 with 30 from friends it is 90.
// With 4 and 5 there is nothing to choose, and all 9 are taken.
test.each([
  ['many of both', 200, 200, 7, [3, 4]],
  ['few from friends', 200, 30, 120, [90, 30]],
  ['few of one’s own', 30, 200, 120, [30, 90]],
  ['few at all', 4, 5, 120, [4, 5]],
])(
  'a film of %s shows one’s own photos in at least half of its places',
  (_, own, others, count, expected) => {
    const momentsOf = (user: string, length: number) =>
      Array.from({ length }, (_, index) => ({
        canonical_uid: `${user}-${index}`,
        user,
        date: Timestamp.fromMillis(index),
        thumbnail_url: 'photo',
      }));
    const picks = pickRewindMoments([...momentsOf('ada', own), ...momentsOf('ben', others)], {
      event: eventWith({}, 'full'),
      authUserId: 'ada',
      count,
    });
    const countOf = (sender: string) => picks.filter(({ user }) => user === sender).length;
    expect([countOf('ada'), countOf('ben')]).toEqual(expected);
  },
);

test('the photos of a month come in their order, and a refused sample is no month without photos', async () => {
  addSampleYear(backend(), 'ada');
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const mend = backend().outages.start('getSampledMoments', {
    refusal: { status: 500, errors: ['Busy.'], data: [] } as { status: number; errors: string[] },
  });
  const sampled = eventWith({ momentCount: 12 }, 'sample');
  // The refusal comes through because the phone alone has fewer than ten picks here; with ten or
  // more they would be returned instead.
  await expect(fetchRewindMoments(sampled, 'ada', () => true)).rejects.toThrow('Busy.');
  mend();

  // Both ways of loading must give the same kind of result: the full count, sorted by date, and
  // nothing from before the month.
  for (const event of [sampled, eventWith({ momentCount: 12 }, 'full')]) {
    const { picks } = await fetchRewindMoments(event, 'ada', () => true);
    const dates = picks.map(({ date }) => date);
    expect(dates).toHaveLength(12);
    expect(dates).toEqual(dates.toSorted((a, b) => a - b));
    expect(dates[0]).toBeGreaterThanOrEqual(start.toMillis());
  }
});

test('a film stays the same but for what the history no longer shows, and is picked anew once little is left', async () => {
  const event = eventWith({ momentCount: 12 }, 'full');
  // Each load has a new query client, so whatever stays the same comes from the kept picks and not
  // from the query's own cache.
  const load = (isShown: IsShown) =>
    createQueryClient().fetchQuery(rewindMomentsOptions(event, 'ada', isShown));
  const [first, ...others] = await load(() => true);
  // One of 12 is hidden and 11 are left, which is still at least ten, so the kept film comes back
  // without a new choice.
  expect(await load(({ canonical_uid }) => canonical_uid !== first?.canonical_uid)).toEqual(others);

  // Without Ben's too few of the kept ones remain, and a new choice fills all 12 places from the
  // others.
  const withoutBen = await load(({ user }) => user !== 'ben');
  expect(withoutBen).toHaveLength(12);
  expect(withoutBen.filter(({ senderUid }) => senderUid === 'ben')).toEqual([]);
});

test('a film is picked anew until its time is over and the server has been asked', async () => {
  const count = async (event: RewindEvent) =>
    (await createQueryClient().fetchQuery(rewindMomentsOptions(event, 'ada', () => true))).length;
  const send = (date: DateTime) =>
    momentsIn(backend()).add({
      user: 'ada',
      recipients: [],
      date: Timestamp.fromMillis(date.toMillis()),
      thumbnail_url: 'https://example.com/photo.jpg',
      md5: String(date),
    });
  // Picks are kept by `uid`, so this event must not share one with the tests above.
  const lastMonth = { ...eventWith({}, 'full'), uid: 'last month' };
  // Offline the moments come from the phone's copy. That result is not whole and must not be kept.
  phone.online = false;
  const known = await count(lastMonth);
  phone.online = true;
  send(start.plus({ days: 3 }));
  expect(await count(lastMonth)).toBe(known + 1);
  send(start.plus({ days: 4 }));
  // The load before this one had the server's answer and was kept, so a photo sent later no longer
  // gets in.
  expect(await count(lastMonth)).toBe(known + 1);

  // The end lies ahead, so picks are not kept and each load sees what has been sent since.
  const absoluteEndDate = DateTime.now().plus({ hours: 1 });
  const untilTonight = { ...eventWith({ absoluteEndDate }, 'full'), uid: 'until tonight' };
  const before = await count(untilTonight);
  send(DateTime.now());
  expect(await count(untilTonight)).toBe(before + 1);
});
