/*
 * Runs `ensureDone` on a fake clock with a call that always fails, and records when each look
 * starts and when the caller hears the outcome.
 */
import { onlineManager } from '@tanstack/react-query';
import { ensureDone } from './ensureDone';

// The times expected below come from the real values of this module.
jest.unmock('./serverNeeds');

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  onlineManager.setOnline(true);
});

const never = () => new Promise<never>(() => {});
/**
 * The error has no `code`, so it doesn't count as a refusal, and the looking begins.
 */
const fail = () => Promise.reject(new Error('no answer'));

/** Makes a call that gets no answer, and tells when it was looked for and when people heard how it ended. */
async function settle(look: (count: number) => Promise<boolean>) {
  const start = Date.now();
  const lookedAt: number[] = [];
  const change = ensureDone(fail, () => {
    lookedAt.push(Date.now() - start);
    return look(lookedAt.length);
  });
  // Turns both outcomes into a value, so that a rejection is already handled while the timers run.
  const heard = change.then(
    () => ['done', Date.now() - start],
    () => ['failed', Date.now() - start],
  );
  await jest.runAllTimersAsync();
  return { lookedAt, heard: await heard };
}

test('a change without an answer is looked for each second until it shows, or the server has had its time', async () => {
  const everySecond = [0, 1000, 2000, 3000, 4000, 5000];
  expect(await settle(async () => false)).toEqual({ lookedAt: everySecond, heard: ['failed', 5000] });
  expect(await settle(fail)).toEqual({ lookedAt: everySecond, heard: ['failed', 5000] });
  expect(await settle(async (count) => count === 3)).toEqual({
    lookedAt: [0, 1000, 2000],
    heard: ['done', 2000],
  });
  // A look that hangs holds back the next one until 5000 ms, and a success found then still
  // counts.
  const hangsFirst = (count: number) => (count === 1 ? never() : Promise.resolve(true));
  expect(await settle(hangsFirst)).toEqual({ lookedAt: [0, 5000], heard: ['done', 5000] });
});

test('people without a network hear at once', async () => {
  // The failed call is rethrown before any look, hence the empty list and the time 0.
  onlineManager.setOnline(false);
  expect(await settle(async () => true)).toEqual({ lookedAt: [], heard: ['failed', 0] });
});
