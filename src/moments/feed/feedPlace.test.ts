import { Timestamp } from '../../native/documents';
import { locate } from './feedPlace';
import type { HistoryItem } from './historyItems';

const moment = (canonical_uid: string, seconds = 1): HistoryItem => ({
  canonical_uid,
  user: 'ben',
  date: new Timestamp(seconds, 0),
  thumbnail_url: '',
});
const card = { type: 'history_friend_card', canonical_uid: 'history_friend_card' } as const;
const feed = [moment('c'), card, moment('b'), moment('a')];
const without = feed.filter((item) => item !== feed[2]);

test.each([
  ['what arrives above it', [moment('e'), moment('d'), ...feed], 2, 4],
  ['its own deletion, with what followed', without, 2, 2],
  ['that and what arrives then', [moment('d'), ...without], 2, 3],
  ['a deletion that failed after all', [moment('d'), ...feed], 2, 3],
  ['the deletion of the last one', feed.slice(0, 3), 3, 2],
  ['the loss of everything', [], 2, 0],
])('a place in the feed outlives %s', (_, items, index, expected) => {
  expect(locate({ items: feed, index }, items)).toBe(expected);
});

test('whoever opens the history sees the newest of what was sent until then, also when it is loaded late', () => {
  const place = { items: feed, index: 0, openedUpTo: 10 };
  const late = moment('d', 9);
  expect(locate(place, [late, ...feed])).toBe(0);
  expect(locate(place, [moment('e', 11), ...feed])).toBe(1);
  expect(locate(place, [moment('e', 11), late, ...feed])).toBe(1);
  expect(locate({ ...place, items: [] }, feed)).toBe(0);
});
