import { onlineManager } from '@tanstack/react-query';

const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 15_000;

/** How long to wait after the given number of failures in a row. */
export const pauseAfter = (failures: number) => Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE);

/** A network that comes back ends it: somebody is looking at what waits. */
const pause = (ms: number) =>
  new Promise<void>((resolve) => {
    function end() {
      clearTimeout(timer);
      stopListening();
      resolve();
    }
    const timer = setTimeout(end, ms);
    const stopListening = onlineManager.subscribe((isOnline) => isOnline && end());
  });

/** Runs what may fail until it works, with growing pauses. Undefined when cancelled first. */
export async function keepTrying<T>(run: () => Promise<T>, signal: AbortSignal): Promise<T | undefined> {
  for (let failures = 1; !signal.aborted; failures++) {
    try {
      const result = await run();
      return signal.aborted ? undefined : result;
    } catch {
      // `run` has logged it, and knows better what it was doing.
      await pause(pauseAfter(failures));
    }
  }
  return undefined;
}
