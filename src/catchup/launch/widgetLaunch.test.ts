/*
 * Covers how a widget link is read and when it lets the app start with the cards.
 */
import { MMKVStorage } from '../../core/MMKVStorage';
import { isCatchUpColdStartLaunch, parseCatchUpWidgetLaunch } from './widgetLaunch';

const link = (momentDateMs: unknown, missed: unknown, type = 'catchup', host = 'widget') =>
  `brivet://${host}?type=${type}&moment_date_ms=${momentDateMs}&missed_moments_count=${missed}`;

// Leading zeros are fine, but a number past the safe integers, a sign, an exponent or an empty
// text is not. Zero is allowed for the missed moments and refused for the date.
test.each([
  [link('0012', 0), { momentDateMs: 12, missedMomentsCount: 0 }],
  [link(Number.MAX_SAFE_INTEGER, 3), { momentDateMs: Number.MAX_SAFE_INTEGER, missedMomentsCount: 3 }],
  [link('9007199254740992', 3), null],
  [link(0, 3), null],
  [link('1e3', 3), null],
  [link(12, '-1'), null],
  [link(12, ''), null],
  [link(12, 3, 'catchUp'), null],
  [link(12, 3, 'catchup', 'notification'), null],
])('reads %s', (text, launch) => {
  expect(parseCatchUpWidgetLaunch(text)).toEqual(launch);
});

test('the app starts with the cards only when the widget shows something new', () => {
  expect(isCatchUpColdStartLaunch(null)).toBe(false);
  expect(isCatchUpColdStartLaunch(link(12, 0))).toBe(false);
  expect(isCatchUpColdStartLaunch(link(12, 1))).toBe(true);
  // From here on the date decides and no longer the count: 12 > 12 fails despite a missed moment,
  // 13 > 12 holds without one. The checks above need the storage to be empty still.
  MMKVStorage.userPreferences.setCatchUpLastSeen(12);
  expect(isCatchUpColdStartLaunch(link(12, 1))).toBe(false);
  expect(isCatchUpColdStartLaunch(link(13, 0))).toBe(true);
});
