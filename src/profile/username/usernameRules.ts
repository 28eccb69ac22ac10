import type { PlainTextKey } from '../../i18n/textTypes';

/** In the order in which they are told. */
const RULES: [isBroken: (username: string) => boolean, error: PlainTextKey][] = [
  [({ length }) => length < 3, 'error_too_short'],
  [({ length }) => length > 20, 'error_too_long'],
  [(username) => /[^a-z0-9_.]/.test(username), 'error_invalid_characters'],
  [(username) => !/^[a-z]/.test(username), 'error_must_start_with'],
  [(username) => !/[a-z0-9]$/.test(username), 'error_must_end_with'],
  [(username) => /[_.]{2}/.test(username), 'error_consecutive'],
];

/** How typed text enters a username. */
export const normalizeUsername = (text: string) => text.replace(/[\r\n]/g, '').toLowerCase();

/** What is wrong with a username, as far as the phone can tell. */
export const findBrokenRule = (username: string): PlainTextKey | undefined =>
  RULES.find(([isBroken]) => isBroken(username))?.[1];
