/*
 * Checks which page follows a sign-in: a missing name comes first, then a missing password, then a
 * missing username, and otherwise home. The last two count only when the prompts ask for them.
 */
import { getPageAfterSignIn } from './getPageAfterSignIn';

const everything = { asksForEmail: true, asksForUsername: true };
const nothing = { asksForEmail: false, asksForUsername: false };

// The account without a password lacks a username too, which shows that "addEmail" goes before
// "username".
test.each([
  ['a new account', { isComplete: false, hasPassword: true, hasUsername: false }, nothing, 'name'],
  ['no password yet', { isComplete: true, hasPassword: false, hasUsername: false }, everything, 'addEmail'],
  ['no username yet', { isComplete: true, hasPassword: true, hasUsername: false }, everything, 'username'],
  ['all of it', { isComplete: true, hasPassword: true, hasUsername: true }, everything, 'home'],
  [
    'a bare account, nobody asks',
    { isComplete: true, hasPassword: false, hasUsername: false },
    nothing,
    'home',
  ],
] as const)('%s', (_, account, prompts, page) => {
  expect(getPageAfterSignIn(account, prompts)).toBe(page);
});
