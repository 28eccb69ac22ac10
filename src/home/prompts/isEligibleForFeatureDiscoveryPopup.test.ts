/*
 * Starts from one campaign and one state that together pass, then changes a value at a time, so
 * that a failing case points at the condition it belongs to. The last block moves `now` across the
 * edges of the campaign and shows in which zone its times are read.
 */
import { DateTime, Settings } from 'luxon';
import { isEligibleForFeatureDiscoveryPopup } from './isEligibleForFeatureDiscoveryPopup';

/**
 * The times carry no offset, so `useLocalTimeZone` decides their zone. The action is the one that
 * needs the icon picker, or the 'disabled' case below would not count.
 */
const campaign = {
  startAt: '2024-06-01T08:00:00',
  endAt: '2024-06-30T20:00:00',
  useLocalTimeZone: false,
  primaryButtonAction: 'open_settings_app_icon',
} as const;

/**
 * Nine sessions and one friend are the lowest numbers that pass.
 */
const state = {
  hasViewedCampaign: false,
  hasSentBrivet: true,
  hasReceivedBrivet: true,
  sessionCount: 9,
  friendsCount: 1,
  iconPickerFeatureStatus: 'enabled',
  now: DateTime.fromISO('2024-06-15T12:00:00Z'),
} as const;

test('a campaign is for those who know the app and can use what it shows', () => {
  expect(isEligibleForFeatureDiscoveryPopup(campaign, state)).toBe(true);
  const withoutPicker = { ...state, iconPickerFeatureStatus: 'disabled' } as const;
  expect(
    isEligibleForFeatureDiscoveryPopup({ ...campaign, primaryButtonAction: 'open_rewind' }, withoutPicker),
  ).toBe(true);
});

test.each([
  { hasViewedCampaign: true },
  { hasSentBrivet: false },
  { hasReceivedBrivet: false },
  { sessionCount: 8 },
  { friendsCount: 0 },
  { iconPickerFeatureStatus: 'disabled' as const },
])('nobody sees it with %j', (obstacle) => {
  expect(isEligibleForFeatureDiscoveryPopup(campaign, { ...state, ...obstacle })).toBe(false);
});

describe('its times', () => {
  beforeAll(() => {
    // New York is four hours behind UTC in June, so 08:00 there is 12:00 UTC, whatever zone the
    // machine is in.
    Settings.defaultZone = 'America/New_York';
  });
  afterAll(() => {
    Settings.defaultZone = 'system';
  });

  // An offset in the text wins over the zone: 08:00 at -02:00 is 10:00 UTC even though the
  // campaign is read in UTC.
  test.each([
    ['in UTC', {}, '07:59:59', false],
    ['in UTC', {}, '08:00:00', true],
    ['on the phone', { useLocalTimeZone: true }, '11:59:59', false],
    ['on the phone', { useLocalTimeZone: true }, '12:00:00', true],
    ['with an offset of their own', { startAt: '2024-06-01T08:00:00-02:00' }, '10:00:00', true],
    ['that make no sense', { startAt: 'in June' }, '12:00:00', false],
  ])('are times %s: %j at %s UTC gives %s', (_, times, utc, eligible) => {
    const now = DateTime.fromISO(`2024-06-01T${utc}Z`);
    expect(isEligibleForFeatureDiscoveryPopup({ ...campaign, ...times }, { ...state, now })).toBe(eligible);
  });

  test('include the end', () => {
    const end = DateTime.fromISO('2024-06-30T20:00:00Z');
    expect(isEligibleForFeatureDiscoveryPopup(campaign, { ...state, now: end })).toBe(true);
    // Luxon takes a bare number as milliseconds, so this is the first moment after the end.
    expect(isEligibleForFeatureDiscoveryPopup(campaign, { ...state, now: end.plus(1) })).toBe(false);
  });
});
