/*
 * Runs catalogues written as JSON text through parsing and then filtering, and checks which
 * caption ids are left. Most tests go through getOffered, which fixes the switched-on kinds and
 * the clock, so that only the catalogue text and the moment vary. The last test is about photos
 * instead: which of the overlays on one is taken as its caption.
 */
import { defaultOverlayCatalogue } from '../../core/remoteConfig/builtInCaptions';
import { sent } from '../../native/browser/sentRecord';
import type { MomentOverlay } from '../display/momentOverlay';
import { findEnabledCaptionOverlay } from './enabledCaptions';
import { getOfferedOverlays } from './offeredOverlays';
import { parseOverlayItemsConfig } from './overlayCatalogue';

const enabledKinds = ['standard', 'time', 'static_content', 'mood'];

/**
 * The month counts from zero, so the default moment is noon on 1 June on the phone's clock.
 */
const getOffered = (text: string, now = new Date(2026, 5, 1, 12)) =>
  getOfferedOverlays(
    parseOverlayItemsConfig(text),
    { enabledKinds, canSendMusic: false, isStreakKnown: false },
    now,
  )
    .flatMap(({ items }) => items)
    .map(({ overlayId }) => overlayId.replace('caption:', ''));

/**
 * The spread is shallow: a caption given in `more` replaces the whole default caption, its text
 * included.
 */
const item = (more: object) => ({
  overlay_id: 'x',
  source: 'remote',
  caption: { type: 'static_content', text: 'X', background: { colors: [] } },
  ...more,
});
const isOffered = (more: object, now?: Date) =>
  getOffered(JSON.stringify([{ section: 'S', items: [item(more)] }]), now).length === 1;

test('the built-in captions come and go with the time of day', () => {
  // The 59 seconds show that only hours and minutes count: 10:00:59 is hour 10.0 and still inside
  // a window that ends at 10, while 10:01 is about 10.02 and outside.
  const at = (hour: number, minute: number) =>
    getOffered(JSON.stringify(defaultOverlayCatalogue), new Date(2026, 5, 1, hour, minute, 59));

  expect(at(12, 0)).toEqual(['standard', 'time', 'party_time', 'ootd', 'miss_you']);
  expect([at(4, 59), at(5, 0), at(10, 0), at(10, 1)].map((ids) => ids.includes('good_morning'))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect([at(19, 29), at(19, 30), at(23, 59)].map((ids) => ids.includes('goodnight'))).toEqual([
    false,
    true,
    true,
  ]);
});

test('a caption is offered between its dates, if it can be made here and is switched on', () => {
  const now = new Date('2026-06-01T12:00:00Z');
  const instant = now.toISOString();

  // Both ends of the period belong to it.
  expect(isOffered({ start_at: instant, end_at: instant }, now)).toBe(true);
  expect(isOffered({ start_at: '2026-06-01T12:00:01Z', end_at: '2027-01-01T00:00:00Z' }, now)).toBe(false);
  // An unreadable start becomes NaN, which fails the comparison, so the item is held back.
  expect(isOffered({ start_at: 'soon', end_at: '2027-01-01T00:00:00Z' }, now)).toBe(false);
  // The period counts only when both ends are given, so a lone start in the future holds nothing
  // back.
  expect(isOffered({ start_at: '2027-01-01T00:00:00Z' }, now)).toBe(true);
  // A start_date or end_date with any truthy value rules a remote item out, even one long past.
  expect(isOffered({ start_date: '2020-01-01' }, now)).toBe(false);
  // The kind is switched on, but is not among those that the phone makes itself.
  expect(isOffered({ source: 'local', caption: { type: 'mood' } }, now)).toBe(false);
  expect(isOffered({ source: 'moon' }, now)).toBe(false);
});

test('a catalogue that cannot be read gives way to the built-in one, and icons no phone can draw are reported', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  for (const text of ['', '{}', '[{"section":"S"}]', '[{"section":"S","items":[{"overlay_id":"x"}]}]']) {
    expect(getOffered(text)).toContain('party_time');
  }
  // A list without sections, or with only empty ones, is a valid way to offer nothing and brings
  // no fallback.
  for (const text of ['[]', '[{"section":"S","items":[]}]']) expect(getOffered(text)).toEqual([]);
  const odd = '{"overlay_id":"odd"}';
  const good = '{"overlay_id":"good","source":"remote","caption":{"type":"static_content","text":"X"}}';
  // One unreadable item is dropped alone; the fallback needs every item to be lost.
  expect(getOffered(`[{"section":"S","items":[${odd},${good}]}]`)).toEqual(['good']);
  jest.restoreAllMocks();

  // The record is shared, so it is emptied before the call whose report is compared in full.
  sent.length = 0;
  isOffered({ caption: { type: 'static_content', text: 'X', icon: { type: 'sf_symbol', data: 'sun.max' } } });
  expect(sent).toEqual([
    {
      service: 'sentry',
      operation: 'captureMessage',
      args: ['Unsupported icon type found in remote overlay item: x'],
    },
  ]);
});

test('a photo shows its first caption of a kind that is switched on', () => {
  const overlay = (type: string, overlay_type = 'caption'): MomentOverlay => ({
    overlay_id: type,
    overlay_type,
    data: { type },
  });
  const damaged = { overlay_type: 'caption' } as MomentOverlay;
  const overlays = [
    damaged,
    overlay('time', 'sticker'),
    overlay('mood'),
    overlay('time'),
    overlay('standard'),
  ];
  jest.spyOn(console, 'error').mockImplementation(() => {});

  // The order on the photo decides, not that of the list: "standard" is listed first, but "time"
  // comes earlier among the overlays.
  expect(findEnabledCaptionOverlay(overlays, '["standard","time","tomorrow"]')).toBe(overlays[3]);
  expect(findEnabledCaptionOverlay(overlays, '[]')).toBeNull();
  // Without a usable list some kinds still count as on: "mood" is passed over and "time" is taken.
  expect(findEnabledCaptionOverlay(overlays, 'null')).toBe(overlays[3]);
  expect(findEnabledCaptionOverlay(null, '["time"]')).toBeNull();
  jest.restoreAllMocks();
});
