/*
 * Checks which cards an open catch-up shows as the history changes around it. Each test passes a
 * fixed resolution and a made-up history to `getCatchUpLiveMoments` and compares the ids in order,
 * once with a last-seen time and once without.
 */
import type { HistoryEntry } from '../moments/store/historyEntry';
import type { ShownCheck } from '../moments/store/useShownCheck';
import { Timestamp } from '../native/documents';
import { getCatchUpLiveMoments, type OpenCatchUp } from './getCatchUpLiveMoments';

const moment = (canonical_uid: string, millis: number, user = 'ada'): HistoryEntry => ({
  canonical_uid,
  user,
  thumbnail_url: '',
  date: Timestamp.fromMillis(millis),
});
/**
 * The list is turned around, so the expected order has to come from the sorting by date and not
 * from the input.
 */
const history = (...moments: HistoryEntry[]) => ({
  moments: Object.fromEntries(moments.map((entry) => [entry.canonical_uid, entry])),
  filteredAndSorted: moments.map(({ canonical_uid }) => canonical_uid).reverse(),
  isShown: null as ShownCheck | null,
});
const getUids = (catchUp: OpenCatchUp, state: ReturnType<typeof history>) =>
  getCatchUpLiveMoments(catchUp, state).map(({ canonical_uid }) => canonical_uid);

const [a, b, c] = [moment('a', 2000), moment('b', 3000), moment('c', 4000)];
/**
 * Seen up to 1000 and bounded at 4000: the photo at exactly 1000 is out, the one at exactly 4000
 * is in.
 */
const catchUp: OpenCatchUp = {
  shouldOpenCatchUp: true,
  moments: [a, b, c],
  newestMomentTimestampMs: 4000,
  lastSeenMs: 1000,
  upperBoundMs: 4000,
  currentUserUid: 'ben',
};

test('the cards follow the history while somebody looks at them', () => {
  const late = moment('late', 2500);
  const others = [moment('seen', 1000), moment('next time', 5000), moment('own', 2000, 'ben')];
  expect(getUids(catchUp, history(a, late, b, c, ...others))).toEqual(['a', 'late', 'b', 'c']);
  expect(getUids(catchUp, history(a, c))).toEqual(['a', 'c']);
  // The widget can know of the newest before the friends and groups are loaded that let the history show it.
  const early = { ...history(a, b, c), filteredAndSorted: ['a'] };
  // `b` is missing from the list and drops out, though `moments` has it. `c` is the newest and is
  // looked up by its id, so it stays.
  expect(getUids(catchUp, early)).toEqual(['a', 'c']);
  // Once `isShown` can answer, its no counts for the newest as well.
  expect(getUids(catchUp, { ...early, isShown: ({ canonical_uid }) => canonical_uid !== 'c' })).toEqual([
    'a',
  ]);
  expect(getUids(catchUp, history())).toEqual([]);
});

// Without a last-seen time neither the list nor the window is consulted: only the ids of the
// resolution count, so `a` and `b` stay out. A deleted or hidden photo still leaves nothing.
test('whoever catches up for the first time sees the one photo of the widget, however old', () => {
  const first = { ...catchUp, moments: [c], lastSeenMs: undefined };
  expect(getUids(first, history(a, b, c))).toEqual(['c']);
  expect(getUids(first, history(a, b))).toEqual([]);
  expect(getUids(first, { ...history(c), isShown: () => false })).toEqual([]);
});
