/*
 * Checks how cards get their places among the moments of a feed, and who gets ads at all. `show`
 * builds a feed from numbered moments and given ads, runs `placeCards` and joins the uids into one
 * line, so each case reads as the order of pages. The tests of `extendAdCards` and
 * `isUserEligibleForAds` go through the remote values, so their expected numbers depend on the
 * values in force.
 */
import { Timestamp } from '../../native/documents';
import { extendAdCards, isUserEligibleForAds, placeCards } from './feedCards';
import type { MomentItem } from './historyItems';

const listMoments = (count: number): MomentItem[] =>
  Array.from({ length: count }, (_, index) => ({
    canonical_uid: String(index),
    user: 'ben',
    date: new Timestamp(count - index, 0),
    thumbnail_url: '',
  }));

const NAMES: Record<string, string> = { history_friend_card: 'friends' };

/** The pages of a feed, by their names: "0 1 2 ad_card_3 friends 3". */
function show(
  count: number,
  { showsFriendCard = false, ads = [3] }: { showsFriendCard?: boolean; ads?: number[] },
) {
  // Built by hand and not with `extendAdCards`, so that the cases can hold ads which the number of
  // moments would not bring about.
  const adCards = ads.map((initialPosition) => ({
    type: 'nimbus_ad_card' as const,
    canonical_uid: `ad_card_${initialPosition}`,
    initialPosition,
  }));
  const items = placeCards(listMoments(count), { showsFriendCard, ads: adCards });
  return items.map(({ canonical_uid: uid }) => NAMES[uid ?? ''] ?? uid).join(' ');
}

// With 4 moments the friend card first goes in at 3, then the ad at 3 pushes it to 4. In the last
// case 13 and 8 both lie past the end, and as the highest position goes in first, 13 comes before
// 8.
test.each([
  [1, { showsFriendCard: true }, '0'],
  [2, { showsFriendCard: true, ads: [] }, '0 1 friends'],
  [5, { showsFriendCard: true, ads: [] }, '0 1 2 friends 3 4'],
  [4, { showsFriendCard: true }, '0 1 2 ad_card_3 friends 3'],
  [9, { ads: [3, 8] }, '0 1 2 ad_card_3 3 4 5 6 7 ad_card_8 8'],
  // A feed that has become shorter keeps its ads, at its end.
  [4, { ads: [3, 8, 13] }, '0 1 2 ad_card_3 3 ad_card_13 ad_card_8'],
])('of %i moments with %j the feed makes: %s', (count, cards, pages) => {
  expect(show(count, cards)).toBe(pages);
});

test('ads come with the moments that they stand before, and stay the same from then on', () => {
  const few = extendAdCards([], 13);
  // A first slot of 3 and an interval of 5 give 3, 8 and 13, but 13 has no moment after it until
  // there are 14.
  expect(few.map(({ initialPosition }) => initialPosition)).toEqual([3, 8]);
  const more = extendAdCards(few, 14);
  expect(more.map(({ canonical_uid }) => canonical_uid)).toEqual(['ad_card_3', 'ad_card_8', 'ad_card_13']);
  // `toBe` compares identity: an equal copy of the card would fail, and so would a new array when
  // nothing is added.
  expect(more[0]).toBe(few[0]);
  expect(extendAdCards(more, 4)).toBe(more);
});

test('only those who signed up under the terms that speak of ads get any', () => {
  const isEligible = (creationTime?: string) => isUserEligibleForAds({ creationTime });
  expect(isEligible('2023-10-31T23:59:59.000Z')).toBe(false);
  // The limit itself counts as eligible, while a missing or unreadable time does not.
  expect(isEligible('2023-11-01T00:00:00.000Z')).toBe(true);
  expect([isEligible(), isEligible('long ago')]).toEqual([false, false]);
});
