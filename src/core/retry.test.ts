/*
 * Checks when operations are tried again and when retrying ends, on fake timers. `run` notes the
 * time of each try in milliseconds from the start, so a test compares whole schedules.
 */
import { withConservativeRetry, withDefaultRetry } from './retry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Runs an operation that fails `failures` times, and tells when it was tried. */
async function run(
  retry: typeof withDefaultRetry,
  failures: number,
  options?: Parameters<typeof withDefaultRetry>[1],
) {
  const start = Date.now();
  const triedAt: number[] = [];
  const operation = async () => {
    triedAt.push(Date.now() - start);
    if (triedAt.length <= failures) throw new Error(`failure ${triedAt.length}`);
    return 'done';
  };
  // Caught before the timers run, or a failure would be an unhandled rejection meanwhile.
  const running = retry(operation, options).catch((error: Error) => error.message);
  await jest.runAllTimersAsync();
  return { triedAt, result: await running };
}

test('waits twice as long before each further try, and gives up with the last error', async () => {
  expect(await run(withDefaultRetry, 2)).toEqual({ triedAt: [0, 1000, 3000], result: 'done' });
  // Pauses of 1000, 2000 and 4000 add up to 7000: three retries make four tries.
  expect(await run(withDefaultRetry, 9)).toEqual({ triedAt: [0, 1000, 3000, 7000], result: 'failure 4' });
  expect(await run(withConservativeRetry, 9)).toEqual({ triedAt: [0, 2000], result: 'failure 2' });
  const refuse = { shouldRetry: () => false };
  expect(await run(withDefaultRetry, 9, refuse)).toEqual({ triedAt: [0], result: 'failure 1' });
  // The second pause would end at 3000, past 2900, so it isn't even begun.
  const impatient = { patienceMs: 2900 };
  expect(await run(withDefaultRetry, 9, impatient)).toEqual({ triedAt: [0, 1000], result: 'failure 2' });
});
