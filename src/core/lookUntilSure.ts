import { delay, timeout, withError } from './async';
import { SERVER_NEEDS } from './serverNeeds';

const LOOK_EVERY = 1000;

interface Options {
  /** On the clock of `performance.now`. Given again after a failure, it lets the waiting go on where it was. */
  firstLookAt?: number;
  /** Whoever asked has left: a look would ask for whoever is signed in then. */
  isOver?: () => boolean;
}

/**
 * Looks for what a call without an answer may have done: at once and then each second, the last time when the server
 * can no longer be busy with it. Finds nothing only if it was not done, and fails when the last look does.
 */
export async function lookUntilSure<Found>(
  look: () => Promise<Found | false | undefined>,
  { firstLookAt = performance.now(), isOver = () => false }: Options = {},
): Promise<Found | undefined> {
  const lastLookAt = firstLookAt + SERVER_NEEDS;
  for (let lookAt = Math.min(performance.now(), lastLookAt); ; ) {
    if (isOver()) throw new Error('Whoever asked has left.');
    const { result: found, err } = await withError(Promise.race([look(), timeout(SERVER_NEEDS)]));
    if (found) return found;
    if (lookAt === lastLookAt) {
      if (err) throw err;
      return undefined;
    }
    lookAt = Math.min(Math.max(lookAt + LOOK_EVERY, performance.now()), lastLookAt);
    await delay(lookAt - performance.now());
  }
}
