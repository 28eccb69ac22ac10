import type { HistoryItem } from '../../moments/feed/historyItems';
import { Timestamp } from '../../native/documents';
import { getRevealingOffset } from '../grid/galleryLayout';
import { findMoment, findUpload, followItem, isTopLate } from './historyTargets';

const moment = (canonical_uid: string, md5?: string, seconds = 1): HistoryItem => ({
  canonical_uid,
  md5,
  user: 'ben',
  date: new Timestamp(seconds, 0),
  thumbnail_url: '',
});
const card = { type: 'history_friend_card', canonical_uid: 'history_friend_card' } as const;
const feed = [moment('c'), card, moment('b', 'photo'), moment('a')];

test('finds what a notification speaks of, and nothing for an empty name', () => {
  expect(findMoment(feed, 'a')).toBe(3);
  expect(findUpload(feed, 'photo')).toBe(2);
  expect([findMoment(feed, 'gone'), findMoment(feed, ''), findUpload(feed, '')]).toEqual([-1, -1, -1]);
});

test('stays with the moment that somebody looks at, or at its place once it is gone', () => {
  expect(followItem(feed, [moment('e'), moment('d'), ...feed], { index: 2 }).index).toBe(4);
  expect(followItem(feed, feed.slice(0, 3), { index: 3 }).index).toBe(2);
  expect(followItem([], feed, { index: 0 }).index).toBe(0);
});

test('tells a photo that was only loaded late from one that has just been sent', () => {
  const openedAt = 10_000;
  expect(isTopLate(feed, [moment('d', undefined, 9), ...feed], openedAt)).toBe(true);
  expect(isTopLate(feed, [moment('d', undefined, 11), ...feed], openedAt)).toBe(false);
  expect(isTopLate(feed, feed.slice(2), openedAt)).toBe(false);
});

test('a moment whose deletion failed comes back into view, unless its reader has gone on', () => {
  const without = feed.filter((item) => item !== feed[2]);
  const place = followItem(feed, without, { index: 2 });
  expect(place.index).toBe(2);
  const withNews = [moment('d'), ...without];
  const later = followItem(without, withNews, place);
  expect(later.index).toBe(3);
  expect(followItem(withNews, [moment('d'), ...feed], later).index).toBe(3);
  expect(followItem(withNews, [moment('d'), ...feed], { ...later, index: 1 }).index).toBe(1);
});

test('the grid scrolls to a row only when none of it shows', () => {
  const view = { pitch: 130, screenHeight: 844, header: 119, top: 139, bottom: 134 };
  expect(getRevealingOffset({ ...view, index: 39, offset: 0 })).toBe(139 + 13 * 130 - (844 - 130) / 2);
  expect(getRevealingOffset({ ...view, index: 13, offset: 0 })).toBeNull();
  expect(getRevealingOffset({ ...view, index: 0, offset: 600 })).toBe(0);
});
