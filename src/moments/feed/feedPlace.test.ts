/*
 * Checks that `locate` finds somebody's place again after the feed has changed around them. Both
 * feeds are made with `placeCards`, so the friend card shifts the indexes just as it does for the
 * pager's items.
 */
import { Timestamp } from '../../native/documents';
import { placeCards } from './feedCards';
import { locate } from './feedPlace';
import type { MomentItem } from './historyItems';

const moment = (canonical_uid: string, seconds = 1): MomentItem => ({
  canonical_uid,
  user: 'ben',
  date: new Timestamp(seconds, 0),
  thumbnail_url: '',
});
const listMoments = (uids: string) => [...uids].map((uid) => moment(uid));
/** The card stands fourth, whatever the moments are. */
const withCard = (moments: MomentItem[]) => placeCards(moments, { showsFriendCard: true, ads: [] });
/**
 * Gives d, c, b, the card, a: index 2 is b, 3 the card and 4 a.
 */
const feed = withCard(listMoments('dcba'));

// For 'edca' the new feed is e, d, c, the card, a. The b that was in view is gone, so the a that
// followed it is sought, and found at 4. The card in between is passed over unless it was itself
// in view.
test.each([
  ['what arrives above it', 2, 'gfedcba', 6],
  ['its own deletion, with what followed', 2, 'dca', 2],
  ['that and what arrives then', 2, 'edca', 4],
  ['a deletion that failed after all', 2, 'edcba', 4],
  ['the deletion of the last one', 4, 'dcb', 2],
  ['the loss of everything', 2, '', 0],
  ['what arrives while the card itself is in view', 3, 'edcba', 3],
])('a place in the feed outlives %s', (_, index, uids, expected) => {
  expect(locate({ items: feed, index }, withCard(listMoments(uids)))).toBe(expected);
});

test('whoever opens the history sees the newest of what was sent until then, also when it is loaded late', () => {
  const place = { items: feed, index: 0, openedUpTo: 10 };
  // These lie at second 1, well before the opening at 10, while the news from 11 on must wait
  // above.
  const moments = listMoments('dcba');
  const late = moment('late', 9);
  const news = [13, 12, 11].map((seconds) => moment(`sent at ${seconds}`, seconds));
  expect(locate(place, withCard([late, ...moments]))).toBe(0);
  expect(locate(place, withCard([...news, ...moments]))).toBe(4);
  expect(locate(place, withCard([...news, late, ...moments]))).toBe(4);
  expect(locate({ ...place, items: [] }, feed)).toBe(0);
});
