/*
 * Runs the event functions against a recorder of service calls: `sent` collects one record with
 * service, operation and arguments per call, and `outages` makes a chosen service fail. A test
 * logs events, then reads the record back through `argsOf` and `eventsOf`. The record, the outages
 * and the sign-up state outlive a single test, so the hooks empty the first two, and tests that
 * depend on failures wait for `settled` before they look.
 */
import { override } from '../core/remoteConfig/service';
import { outages, sent, type TelemetryService } from '../native/browser/sentRecord';
import { setAnalyticsUserId } from './delivery';
import { logCompletedProfileInfo, logCompletedRegistration } from './events/account';
import { logAcceptedFriendRequest, logOpenedFriends } from './events/friends';
import { logSharedInviteLink } from './events/invites';
import {
  logAndroidHistoryV4Paginated,
  logHistoryFriendCardShown,
  logOpenedHistory,
  logSentReaction,
} from './events/moments';
import { setExecutedRecaptchaAction, setIncomingFriendRequestCount } from './signUpFunnel';

/**
 * Promise callbacks that are already queued run before `setImmediate` fires, so rejections have
 * reached their handlers once this resolves.
 */
const settled = () => new Promise(setImmediate);
const argsOf = (service: TelemetryService, operation: string) =>
  sent
    .filter((record) => record.service === service && record.operation === operation)
    .map(({ args }) => args);
const eventsOf = (service: TelemetryService) => argsOf(service, 'logEvent').map(([name]) => name);

beforeEach(async () => {
  // Lets sends left over from loading the modules or from the previous test finish first;
  // otherwise they could land in the record after it is emptied.
  await settled();
  // Emptied in place, because the recorder keeps writing to this same array.
  sent.length = 0;
});

test('an event goes to the services of its route, to Amplitude as the remote values say', async () => {
  // The list names `opened_friends` but not `opened_history`, so of these two Amplitude may get
  // only the first.
  await override({ remotely_enabled_amplitude_events: '["opened_friends"]' });
  // Drops whatever was recorded while the override was applied.
  sent.length = 0;

  logOpenedFriends();
  logOpenedHistory();
  logAcceptedFriendRequest(false, 'sheet');
  // Logged while the flag is still off, so it reaches no service; the call with 3 moments, made
  // after the flag is on, is the one expected below.
  logAndroidHistoryV4Paginated('success', 20, false);
  await override({ android_readops_amplitude_logging: true });
  logAndroidHistoryV4Paginated('success', 3, true);

  expect(eventsOf('googleAnalytics')).toEqual([
    'opened_friends',
    'opened_history',
    'accepted_friend_request',
  ]);
  expect(argsOf('amplitude', 'logEvent')).toEqual([
    ['opened_friends', {}],
    ['accepted_friend_request', { during_signup: false, mode: 'sheet' }],
    ['android_history_v4_paginated', { status: 'success', returned_moments: 3, reached_end: true }],
  ]);
  expect(eventsOf('appsFlyer')).toEqual(['accepted_friend_request']);
});

test('an unreadable list keeps listed events from Amplitude and is reported once', async () => {
  // Silences the console for the error this test provokes.
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  // `{}` parses as JSON but is no list. Two listed events consult it, yet a single exception is
  // expected.
  await override({ remotely_enabled_amplitude_events: '{}' });
  logOpenedFriends();
  logOpenedHistory();
  expect(eventsOf('googleAnalytics')).toEqual(['opened_friends', 'opened_history']);
  expect(eventsOf('amplitude')).toEqual([]);
  expect(argsOf('sentry', 'captureException')).toHaveLength(1);
  consoleError.mockRestore();
});

describe('a service out of order', () => {
  // Runs even when an expectation fails, so an outage can't leak into the next test.
  afterEach(() => {
    delete outages.googleAnalytics;
  });

  // The number is the count of log entries expected. A call that hangs never settles, so there is
  // no failure to report and the count is 0.
  test.each([
    ['throws', 1],
    ['rejects', 1],
    ['hangs', 0],
  ] as const)('that %s holds up no other and is reported %d times', async (outage, warnings) => {
    outages.googleAnalytics = outage;
    // Three events and the user id calls head for Google Analytics during the outage, yet at most
    // one log entry may result.
    for (let i = 0; i < 3; i++) logAcceptedFriendRequest(true, 'card');
    setAnalyticsUserId('ada');
    await settled();

    expect(eventsOf('googleAnalytics')).toEqual([]);
    expect(eventsOf('amplitude')).toHaveLength(3);
    expect(eventsOf('appsFlyer')).toHaveLength(3);
    expect(argsOf('amplitude', 'setUserId')).toEqual([['ada']]);
    expect(argsOf('crashlytics', 'log')).toHaveLength(warnings);

    // With the outage lifted the next event must arrive, which shows that a failing service is not
    // switched off for good.
    delete outages.googleAnalytics;
    logOpenedHistory();
    await settled();
    expect(eventsOf('googleAnalytics')).toEqual(['opened_history']);
  });

  test('is reported again when it fails after having worked', async () => {
    // This success comes first, so that the failure after it counts as a new one.
    logOpenedHistory();
    await settled();
    outages.googleAnalytics = 'throws';
    logOpenedHistory();
    await settled();
    expect(argsOf('crashlytics', 'log')).toEqual([
      ['Failed to log event "opened_history" to Firebase: googleAnalytics is out of order'],
    ]);
  });
});

test('the events of a sign-up tell what is known when they are sent', () => {
  // Logged before the count and the reCAPTCHA action are set, hence 0 and false in its parameters,
  // while the registration below carries 4 and true. An earlier test that set these values would
  // break the expectation.
  logCompletedProfileInfo(true);
  setIncomingFriendRequestCount(4);
  setExecutedRecaptchaAction();
  logCompletedRegistration('phone', true);

  const registration = {
    is_invite: true,
    invites_count: 4,
    recaptcha: true,
    auth_type: 'phone',
    autofill: true,
  };
  // `completed_phone_reg` comes last because it is sent as the follow-up of
  // `completed_registration`.
  expect(argsOf('googleAnalytics', 'logEvent')).toEqual([
    ['completed_profile_info', { is_invite: true, invites_count: 0, recaptcha: false }],
    ['completed_registration', registration],
    ['completed_phone_reg', registration],
  ]);
  expect(eventsOf('appsFlyer')).toEqual(['completed_registration']);
});

test('shared links are counted in Amplitude alone', () => {
  // Two identical calls give two increments of 1; no total is computed on this side.
  logSharedInviteLink('Link', false);
  logSharedInviteLink('Link', false);
  expect(argsOf('amplitude', 'identify')).toEqual([
    [{ add: { sent_invite_links_total: 1 } }],
    [{ add: { sent_invite_links_total: 1 } }],
  ]);
  expect(argsOf('googleAnalytics', 'setUserProperty')).toEqual([]);
});

test('signing out clears the user id', () => {
  setAnalyticsUserId('ada');
  setAnalyticsUserId(null);
  // The null must reach these three services as a call of its own, whereas the `user_uid` property
  // is written for 'ada' alone.
  for (const service of ['googleAnalytics', 'amplitude', 'analyticsModule'] as const) {
    expect(argsOf(service, 'setUserId')).toEqual([['ada'], [null]]);
  }
  expect(argsOf('googleAnalytics', 'setUserProperty')).toEqual([['user_uid', 'ada']]);
});

test('a friend card that draws itself again within half a second counts once', () => {
  const clock = jest.spyOn(Date, 'now');
  // 10,300 is 300 ms after the first showing and is dropped. 10,600 counts because it is 600 ms
  // after the last counted showing, although only 300 ms after the dropped one.
  for (const time of [10_000, 10_300, 10_600]) {
    clock.mockReturnValue(time);
    logHistoryFriendCardShown();
  }
  clock.mockRestore();
  expect(eventsOf('googleAnalytics')).toEqual(['history_friend_card_shown', 'history_friend_card_shown']);
});

// A missing intensity is reported as 0 and not super; an intensity of 2 is super.
test.each([
  [undefined, { intensity: 0, is_super: false }],
  [2, { intensity: 2, is_super: true }],
])('a reaction of intensity %s', (intensity, expected) => {
  logSentReaction('💛', 'quick_picker', intensity, 'moment', 'friend');
  expect(argsOf('googleAnalytics', 'logEvent')).toEqual([
    [
      'sent_reaction',
      { reaction: '💛', source: 'quick_picker', moment: 'moment', origin: 'friend', ...expected },
    ],
  ]);
});
