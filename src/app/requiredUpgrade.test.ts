/*
 * Checks that force wins over recommend, and that the unreadable "(" silences even a recommend
 * pattern that matches.
 */
import { getRequiredUpgrade } from './requiredUpgrade';

test.each([
  ['', '', null],
  ['^1\\.', '^1\\.', 'force'],
  ['^0\\.', '^1\\.2', 'recommend'],
  ['^0\\.', '^2', null],
  ['(', '^1\\.2', null],
])('version 1.2.3 with the patterns "%s" and "%s": %s', (force, recommend, upgrade) => {
  expect(getRequiredUpgrade('1.2.3', { force, recommend })).toBe(upgrade);
});
