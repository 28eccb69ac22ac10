import { delay } from './async';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 15_000;

/** How long to wait after the given number of failures in a row. */
export const pauseAfter = (failures: number) => Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE);

/** Runs what may fail until it works, with growing pauses. Undefined when cancelled first. */
export async function keepTrying<T>(run: () => Promise<T>, signal: AbortSignal): Promise<T | undefined> {
  for (let failures = 1; !signal.aborted; failures++) {
    try {
      const result = await run();
      return signal.aborted ? undefined : result;
    } catch {
      // `run` has logged it, and knows better what it was doing.
      await delay(pauseAfter(failures));
    }
  }
  return undefined;
}
