/*
 * Checks how settings from the remote config are read when they are good, partly usable or broken.
 * Each test puts raw strings into the config client, calls the getter the app uses and compares
 * the result. A spy on console.error is shared by all tests and tells apart values that are
 * accepted or corrected silently from those that are reported.
 */
import {
  androidNotificationPreferences,
  reportProblemSuggestions,
  settingsTikTokURL,
} from '../account/remoteValues';
import { getAndroidCameraConfig } from '../camera/remoteValues';
import { fetchRemoteConfigPromise } from '../core/remoteConfig/service';
import {
  getBirthdayFeatureConfig,
  getStreakConfig,
  inviteLinkTypes,
  thirdPartySdkUrls,
} from '../core/remoteConfig/structuredValues';
import { groupsFeatureMode } from '../core/remoteConfig/values';
import { prominentFindFriendsLinkTypes } from '../friendsPage/remoteValues';
import { androidGalleryInitialNum } from '../history/remoteValues';
import { getHolidays } from '../journal/remoteValues';
import { getSignupSurvey } from '../login/remoteValues';
import { groupsWebSocketUrl } from '../messaging/remoteValues';
import { setDefaults } from '../native/remoteConfigClient';
import { quickReactionParams } from '../reactions/remoteValues';
import { appsflyerSharingFilterPartners } from '../telemetry/remoteValues';

/**
 * Installed once for the whole module; mockClear before each test forgets the recorded calls but
 * keeps the output silenced.
 */
const log = jest.spyOn(console, 'error').mockImplementation();
/**
 * Reads message from the first argument of each call, so it expects errors to be logged as objects
 * and not as plain strings.
 */
const loggedErrors = () => log.mock.calls.map(([error]) => error.message);

// The fetch begun at import has to settle first, so it can't interfere with the values the tests
// set. Whatever it logs is cleared before the first test.
beforeAll(() => fetchRemoteConfigPromise);
beforeEach(() => {
  log.mockClear();
});

/**
 * Strings are stored as they are and anything else as JSON: null becomes the text null, while
 * 'oops' stays a text that can't be parsed. The getter is passed uncalled because it must run
 * after the value is set.
 */
const readWith = async <Value>(getter: () => Value, key: string, value: unknown) => {
  await setDefaults({ [key]: typeof value === 'string' ? value : JSON.stringify(value) });
  return getter();
};

/**
 * Eight entries, a length that prominent_find_friends_link_types accepts; the first five of them
 * serve as a wrong length further down.
 */
const platforms = [
  'Messages',
  'WhatsApp',
  'SnapchatMessages',
  'Telegram',
  'Messenger',
  'Line',
  'Link',
  'Zalo',
];
const holiday = { date_appearing: { month: 12, day: 25 }, name: 'Christmas', icon_url: 'https://a/tree.png' };
/**
 * The built-in streak settings. They are expected whole for null, and with just enabled changed
 * for { enabled: false }, so a partial object is filled up from them.
 */
const streaks = {
  enabled: true,
  enableStreakRecord: true,
  minimumDisplayCount: 0,
  widgetStreakVisibilitySettingEnabled: true,
  calendarMinimumStreakVisualizationCount: 1,
};

// Values that are accepted or quietly corrected. Unknown entries are dropped one by one: 'Pigeon'
// goes while 'Zalo' and 'Link' stay in order, and a list of 'Pigeon' alone gives an empty list,
// not the built-in one. A holiday without a date goes the same way.
test.each([
  [getStreakConfig, 'streak_config', { enabled: false }, { ...streaks, enabled: false }],
  [getStreakConfig, 'streak_config', null, streaks],
  [
    getBirthdayFeatureConfig,
    'birthday_feature_config',
    null,
    { profile_menu: false, prompt_interval: null, show_frame: false },
  ],
  [getSignupSurvey, 'signup_survey', [], null],
  [
    thirdPartySdkUrls,
    'third_party_sdk_urls',
    { amplitude_url: 'https://a/', new_url: 'b' },
    { amplitude_url: 'https://a/', new_url: 'b' },
  ],
  [inviteLinkTypes, 'invite_link_types', ['Zalo', 'Pigeon', 'Link'], ['Zalo', 'Link']],
  [inviteLinkTypes, 'invite_link_types', ['Pigeon'], []],
  [prominentFindFriendsLinkTypes, 'prominent_find_friends_link_types', platforms, platforms],
  [getHolidays, 'journal_holidays', [{ name: 'Undated' }, holiday], [holiday]],
])('%p with %s set to %j gives %j', async (getter, key, value, expected) => {
  expect(await readWith<unknown>(getter, key, value)).toEqual(expected);
  expect(loggedErrors()).toEqual([]);
});

describe('a bad value is reported and the built-in one is used:', () => {
  // The built-in list, expected when five platforms are given, because only lists of 4 or 8 are
  // taken.
  const fourPlatforms = ['InstagramDirectMessages', 'SnapchatMessages', 'Messages', 'Link'];

  // What counts as bad depends on the getter: null is reported for journal_holidays, yet passes
  // silently for streak_config above. An object in place of a list is reported for
  // invite_link_types, unlike a list with unknown names.
  test.each([
    [getStreakConfig, 'streak_config', 'oops', streaks, 'Unable to fetch streak config'],
    [
      quickReactionParams,
      'quick_reaction_params',
      [],
      expect.objectContaining({ time_weight: 0.4 }),
      'Invalid JSON in quick_reaction_params',
    ],
    [
      thirdPartySdkUrls,
      'third_party_sdk_urls',
      { sentry_url: 'nowhere' },
      {},
      'Unable to parse third_party_sdk_urls',
    ],
    [
      getAndroidCameraConfig,
      'android_camera_config',
      '',
      expect.objectContaining({ captureMethod: 'takeSnapshot' }),
      'Unable to parse android_camera_config',
    ],
    [
      androidNotificationPreferences,
      'android_notification_preferences',
      { new_moments: true },
      expect.objectContaining({ new_moments: false }),
      'Unable to parse android_notification_preferences',
    ],
    [
      appsflyerSharingFilterPartners,
      'appsflyer_sharing_filter_partners',
      '',
      expect.arrayContaining(['facebook_int']),
      'Invalid appsflyer_sharing_filter_partners',
    ],
    [
      reportProblemSuggestions,
      'android_report_problem_suggestions',
      [{ uid: 'a' }],
      [],
      'Unable to parse android_report_problem_suggestions',
    ],
    [getHolidays, 'journal_holidays', null, [], 'Unable to parse journal_holidays'],
    [
      inviteLinkTypes,
      'invite_link_types',
      {},
      expect.arrayContaining(['KakaoTalk']),
      'Invalid JSON in invite_link_types',
    ],
    [
      prominentFindFriendsLinkTypes,
      'prominent_find_friends_link_types',
      platforms.slice(0, 5),
      fourPlatforms,
      "Validated prominent_find_friends_link_types doesn't have 4 or 8 elements",
    ],
  ])('%p with %s set to %j', async (getter, key, value, expected, message) => {
    expect(await readWith<unknown>(getter, key, value)).toEqual(expected);
    // Compares the whole list, so a getter that reports the same value twice fails as well.
    expect(loggedErrors()).toEqual([message]);
  });
});

test('plain values that make no sense fall back', async () => {
  // Spaces around a value are trimmed: ' sync_only ' reads as sync_only, and a URL of blanks alone
  // counts as none.
  await setDefaults({
    groups_feature_mode: ' sync_only ',
    groups_websocket_url: '  ',
    android_gallery_initial_num: 3,
    settings_tiktok_url: 'https://a/',
  });
  expect(groupsFeatureMode()).toBe('sync_only');
  expect(groupsWebSocketUrl()).toBeNull();
  expect(androidGalleryInitialNum()).toBe(3);
  expect(settingsTikTokURL()).toBe('https://a/');

  await setDefaults({ groups_feature_mode: 'Enabled', android_gallery_initial_num: 0 });
  // An unknown mode falls back without a report; the one error expected at the end is about the
  // gallery number.
  expect(groupsFeatureMode()).toBe('disabled');
  // The second setDefaults leaves this key out, and the URL set before is gone: each call replaces
  // the earlier values as a whole.
  expect(settingsTikTokURL()).toMatch(/tiktok/);
  // 0 is refused and gives the built-in 10, while 3 was taken above.
  expect(androidGalleryInitialNum()).toBe(10);
  expect(loggedErrors()).toEqual(['Invalid value for android_gallery_initial_num']);
});
