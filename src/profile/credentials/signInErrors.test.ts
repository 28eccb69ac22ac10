/*
 * Checks which words a failure turns into and which failures get logged. The failures are made by
 * hand, either as errors with a code or as server refusals with a status, and log entries are
 * counted in the record of what was sent.
 */
import { ServerRefusal } from '../../core/serverFunction';
import { sent } from '../../native/browser/sentRecord';
import { getCredentialMessage, getFriendlyPhoneAuthError, logSignInError } from './signInErrors';

test.each([
  ['auth/invalid-phone-number', /Is \+1202 your correct number/],
  ['auth/quota-exceeded', /^Too many attempts/],
  ['auth/network-request-failed', /connected to the Internet/],
  ['auth/internal-error', /good cell reception/],
  [undefined, /good cell reception/],
])('a code that could not be sent for %s', (code, message) => {
  expect(getFriendlyPhoneAuthError(code, '+1202').message).toMatch(message);
});

const refusal = (status: number) => new ServerRefusal(status, undefined, { status, errors: [] });
const failure = (code: string) => Object.assign(new Error(code), { code });

// A wrong password and too many attempts each come in both shapes, code and status, and must read
// the same.
test.each([
  [failure('auth/wrong-password'), /^Make sure you've entered your password/],
  [refusal(400), /^Make sure you've entered your password/],
  [failure('auth/too-many-requests'), /^Too many attempts/],
  [refusal(429), /^Too many attempts/],
  [failure('auth/network-request-failed'), /connected to the internet/],
  [failure('unavailable'), /connected to the internet/],
])('a password that led nowhere: %s', (error, message) => {
  expect(getCredentialMessage(error, 'check_password')).toMatch(message);
});

test('a wrong password is no fault of the app; anything else is logged', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const logged = () => sent.filter(({ operation }) => operation === 'captureException').length;
  // Compared with a count taken beforehand, so entries from earlier don't matter.
  const before = logged();

  const wrong = Object.assign(new Error('Wrong.'), { code: 'auth/wrong-password' });
  expect(logSignInError(wrong, 'Failed', 'Test')).toBe('auth/wrong-password');
  expect(logged()).toBe(before);

  // None of these has an expected code: the error has none, the text is no object, and 7 becomes
  // '7'. Each adds one entry, hence the 3.
  for (const failure of [new Error('No code.'), 'a text', { code: 7, message: 'Odd.' }]) {
    logSignInError(failure, 'Failed', 'Test');
  }
  expect(logged()).toBe(before + 3);
});
