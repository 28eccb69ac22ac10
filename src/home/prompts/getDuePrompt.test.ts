/*
 * Checks which prompt comes first and when one is due again.
 */
import { getDuePrompt, type PromptState } from './getDuePrompt';

const now = Date.UTC(2024, 5, 15);
/**
 * The interval is in seconds, while now and lastShown are in milliseconds: 60 means 60,000. A
 * lastShown of null means never asked.
 */
const due: PromptState = { isMissing: true, interval: 60, lastShown: null };
const had: PromptState = { ...due, isMissing: false };
const off: PromptState = { ...due, interval: undefined };

// The states stand in the order email, username, birthday. An interval of 0 switches a prompt off
// just as undefined does.
test.each<[string, PromptState, PromptState, PromptState, string | undefined]>([
  ['only the first of several', due, due, due, 'email'],
  ['nothing that is switched off', off, { ...due, interval: 0 }, due, 'birthday'],
  ['nothing that the account has', had, due, due, 'username'],
  ['nothing asked for a moment ago', { ...due, lastShown: now - 59_999 }, had, had, undefined],
  ['the same again after its interval', { ...due, lastShown: now - 60_000 }, had, had, 'email'],
])('people are asked for %s', (_, email, username, birthday, prompt) => {
  expect(getDuePrompt({ email, username, birthday }, now)).toBe(prompt);
});
