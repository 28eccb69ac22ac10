/*
 * Checks that an invited friend's phone number reaches analytics only as a salted digest, and that
 * the event still goes out when no digest can be made. It reads events and warnings from one
 * shared record, which is emptied before each test.
 */
import { createHash } from 'node:crypto';
import { buildConfig } from '../core/buildConfig';
import { sent } from '../native/browser/sentRecord';
import { logInvitedFriend } from './events/friends';

/**
 * Kept so that the shared config can be put back after the tests change it.
 */
const configured = buildConfig.analyticsPiiSalt;

beforeEach(() => {
  // Empties the array in place, because the code that records calls holds the same array.
  sent.length = 0;
  buildConfig.analyticsPiiSalt = 'salt';
});
afterAll(() => {
  buildConfig.analyticsPiiSalt = configured;
});

const invited = (params: object) => ({
  service: 'amplitude',
  operation: 'logEvent',
  args: ['invited_friend', { during_signup: false, from_search: true, ...params }],
});
/**
 * Works out the digest independently with Node, which also pins the hex form.
 */
const sha256 = (text: string) => createHash('sha256').update(text).digest('hex');
const warnings = () => sent.filter(({ service }) => service === 'crashlytics').map(({ args }) => args[0]);

test.each([
  ['+4915112345678', { phone_country: 'DE', phone_country_code: '49' }, []],
  [
    '0151 12345678',
    {},
    ['"invited_friend" received a non-E.164 phone number; phone_sha256 will not match other platforms'],
  ],
])('%s leaves the phone only as a salted digest', async (phone, country, expectedWarnings) => {
  await logInvitedFriend(false, true, phone);
  // Undefined properties are ignored in this comparison, so the local number needs no country
  // keys.
  expect(sent).toContainEqual(invited({ phone_sha256: sha256(`salt${phone}`), ...country }));
  expect(warnings()).toEqual(expectedWarnings);
  // Covers the whole record, warnings included.
  expect(JSON.stringify(sent)).not.toContain(phone);
});

test('without a salt nothing about the number is sent', async () => {
  buildConfig.analyticsPiiSalt = '';
  await logInvitedFriend(false, true, '+4915112345678');
  expect(sent).toContainEqual(invited({}));
  expect(warnings()).toEqual([
    'Failed to compute phone params for "invited_friend": analyticsPiiSalt is missing from the app config',
  ]);
});
