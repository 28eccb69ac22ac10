/*
 * Runs each reporting function and compares what was recorded for the two services: the same
 * property names, once as text and once as the value itself. A row holds the call to make and, for
 * each name, the expected text and value. The records land in the shared `sent` array, so it has
 * to be empty before a row runs.
 */
import { phone } from '../native/browser/phone';
import { sent } from '../native/browser/sentRecord';
import { logCompletedSurveyQuestionMultiSelect } from './events/account';
import {
  setDeviceDimensions,
  setEnabledContacts,
  setFriendsCount,
  setNotificationStatus,
  setSignedInProperties,
} from './userProperties';

// Emptied in place, because an imported binding can't be reassigned. The contacts row without an
// argument relies on the permission set here to get 'true'.
beforeEach(() => {
  sent.length = 0;
  phone.permissions.contacts = 'granted';
});

test.each<[string, () => unknown, Record<string, [text: string, value: unknown]>]>([
  ['a number', () => setFriendsCount(12), { friends_count: ['12', 12] }],
  ['notifications', () => setNotificationStatus(false), { notification_status: ['1', 1] }],
  [
    'the window',
    () => setDeviceDimensions(400, 800),
    { device_width: ['400', 400], device_height: ['800', 800], device_aspect_ratio: ['2', 2] },
  ],
  [
    'a sign-in to an existing account',
    () => setSignedInProperties({ latestAuthType: 'email', hasEmail: true, hasPhone: false }),
    { latest_auth_type: ['email', 'email'], has_email: ['true', true], has_phone: ['false', false] },
  ],
  [
    'several answers',
    () => logCompletedSurveyQuestionMultiSelect({ propertyName: 'heard_from', response: ['tv', 'friend'] }),
    { heard_from: ['["tv","friend"]', ['tv', 'friend']] },
  ],
  ['contacts as the phone says', () => setEnabledContacts(), { enabled_contacts: ['true', 'true'] }],
  ['contacts as the caller says', () => setEnabledContacts(false), { enabled_contacts: ['false', 'false'] }],
])('%s: text for Google Analytics, the value itself for Amplitude', async (_case, report, expected) => {
  // Matters for `setEnabledContacts`, which may report only after it has asked for the permission.
  await report();
  const argsOf = (operation: string) =>
    sent.filter((record) => record.operation === operation).map(({ args }) => args);
  const values = argsOf('identify').map(([change]) => (change as { set: object }).set);

  expect(Object.fromEntries(argsOf('setUserProperty'))).toEqual(
    Object.fromEntries(Object.entries(expected).map(([name, [text]]) => [name, text])),
  );
  // The window row sends three `set` objects, one for each property; merged, they compare as one.
  expect(Object.assign({}, ...values)).toEqual(
    Object.fromEntries(Object.entries(expected).map(([name, [, value]]) => [name, value])),
  );
});
