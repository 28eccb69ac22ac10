/*
 * Tests the username rules and the reducer as plain functions, without rendering or a server. The
 * reducer tests build a state from actions or by hand and then look at what one further action
 * makes of it.
 */
import { findBrokenRule, normalizeUsername } from './usernameRules';
import { initialUsernameState, type UsernameAction, usernamesReducer } from './usernamesReducer';

// The first broken rule counts: "é1" also has a character that isn't allowed, but its length is
// told first. Lengths 3 and 20 are the outermost that pass.
test.each([
  ['ab', 'error_too_short'],
  ['é1', 'error_too_short'],
  ['a'.repeat(21), 'error_too_long'],
  ['ab-c', 'error_invalid_characters'],
  ['1abc', 'error_must_start_with'],
  ['abc_', 'error_must_end_with'],
  ['a_.b', 'error_consecutive'],
  ['a.b_c', undefined],
  ['abc', undefined],
  ['a'.repeat(20), undefined],
])('%s: %s', (username, rule) => {
  expect(findBrokenRule(username)).toBe(rule);
});

test('a pasted name loses its capitals and line breaks', () => {
  expect(normalizeUsername('An\nNa\r\n')).toBe('anna');
});

test('a check that ends late says nothing about the text that is there by then', () => {
  const state = (
    [
      { type: 'changed_username', username: 'ann' },
      { type: 'validate' },
      { type: 'changed_username', username: 'anna' },
      { type: 'validate' },
      { type: 'username_validated', username: 'anna', error: null },
    ] satisfies UsernameAction[]
  ).reduce(usernamesReducer, initialUsernameState);
  expect(state.validated).toBe(true);

  const late = { type: 'username_validated', username: 'ann', error: 'Something went wrong' } as const;
  // toBe asks for the very same object, so the late answer causes no change of state at all.
  expect(usernamesReducer(state, late)).toBe(state);

  // While saving, even an answer about the current name is dropped.
  const saving = usernamesReducer(state, { type: 'begin_set_username' });
  expect(usernamesReducer(saving, { ...late, username: 'anna' })).toBe(saving);
});

test('a name that could not be saved can be sent again as it is, unless the server refused it', () => {
  const saving = { ...initialUsernameState, username: 'anna', validated: true, loadingSetUsername: true };
  const fail = (isRefused: boolean) =>
    usernamesReducer(saving, { type: 'error', error: 'Try again', isRefused });
  expect([fail(false).validated, fail(true).validated]).toEqual([true, false]);
});
