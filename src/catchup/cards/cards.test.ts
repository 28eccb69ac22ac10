/*
 * Checks how the front card is found again after deletions, and when the tutorial is put before
 * the photos. Only the ids matter here; the other fields merely fill the type.
 */
import { Timestamp } from '../../native/documents';
import { buildCatchUpMoments, resolveActiveCatchUpIndex } from './cards';

const cards = (...uids: string[]) =>
  uids.map((canonical_uid) => ({ canonical_uid, user: 'ada', thumbnail_url: '', date: Timestamp.now() }));

// `b` is found by its id at 0 despite the old index 1. Where the id is gone, the index counts, cut
// to the last card: 2 becomes 1, and 0 with none left.
test.each([
  ['an older photo was deleted', cards('b', 'c'), { id: 'b', index: 1 }, 0],
  ['the photo in front was deleted', cards('a', 'c', 'd'), { id: 'b', index: 1 }, 1],
  ['the last photo was deleted', cards('a', 'b'), { id: 'c', index: 2 }, 1],
  ['all were deleted', [], { id: 'c', index: 2 }, 0],
])('finds the card in front after %s', (_, left, active, index) => {
  expect(resolveActiveCatchUpIndex(left, active)).toBe(index);
});

test('the card that tells how to catch up lies on top of the photos, where there are any', () => {
  const ids = buildCatchUpMoments(cards('a', 'b'), true).map(({ canonical_uid }) => canonical_uid);
  expect(ids).toEqual(['catch-up-tutorial', 'a', 'b']);
  expect(buildCatchUpMoments([], true)).toEqual([]);
});
