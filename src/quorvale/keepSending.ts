import { withAggressiveRetry } from '../core/retry';
import { ServerRefusal } from '../core/serverFunction';
import { getCurrentUser } from '../native/auth';

class SignedOutError extends Error {
  override name = 'SignedOutError';
}

/** A server that is out of order may yet do it; one that says no will say so again. */
const isFinal = (error: unknown) =>
  error instanceof SignedOutError || (error instanceof ServerRefusal && error.status < 500);

/** Tries for half a minute what a bad network stops, and never in the name of whoever signs in next. */
export const keepSending = <Result>(uid: string, send: () => Promise<Result>): Promise<Result> =>
  withAggressiveRetry(
    () => {
      if (getCurrentUser()?.uid !== uid)
        throw new SignedOutError('Nothing is sent for somebody who has left.');
      return send();
    },
    { shouldRetry: (error) => !isFinal(error) },
  );
