/*
 * Checks the lookups by moment id and by photo hash against a small feed, and the grid's scroll
 * offsets against numbers worked out by hand.
 */
import type { HistoryItem } from '../../moments/feed/historyItems';
import { Timestamp } from '../../native/documents';
import { getRevealingOffset } from '../grid/galleryLayout';
import { findMoment, findUpload } from './historyTargets';

const moment = (canonical_uid: string, md5?: string): HistoryItem => ({
  canonical_uid,
  md5,
  user: 'ben',
  date: new Timestamp(1, 0),
  thumbnail_url: '',
});
const card = { type: 'history_friend_card', canonical_uid: 'history_friend_card' } as const;
/**
 * The card takes up index 1 and has no md5 at all, so the photo is expected at 2.
 */
const feed = [moment('c'), card, moment('b', 'photo'), moment('a')];

test('finds what a notification speaks of, and nothing for an empty name', () => {
  expect(findMoment(feed, 'a')).toBe(3);
  expect(findUpload(feed, 'photo')).toBe(2);
  expect([findMoment(feed, 'gone'), findMoment(feed, ''), findUpload(feed, '')]).toEqual([-1, -1, -1]);
});

test('the grid scrolls to a row only when none of it shows', () => {
  // Index 39 is row 13 of three columns, centred at 139 + 1690 - 357 = 1472. Index 13 is row 4 and
  // starts at 659, above the bottom bar's edge at 710, so nothing moves.
  const view = { pitch: 130, screenHeight: 844, header: 119, top: 139, bottom: 134 };
  expect(getRevealingOffset({ ...view, index: 39, offset: 0 })).toBe(139 + 13 * 130 - (844 - 130) / 2);
  expect(getRevealingOffset({ ...view, index: 13, offset: 0 })).toBeNull();
  expect(getRevealingOffset({ ...view, index: 0, offset: 600 })).toBe(0);
});
