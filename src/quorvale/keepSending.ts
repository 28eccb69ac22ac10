import { type RepeatableCall, repeatable } from '../core/ensureDone';
import { withAggressiveRetry } from '../core/retry';
import { ServerRefusal } from '../core/serverFunction';
import { getCurrentUser } from '../native/auth';

const PATIENCE_MS = 30_000;

class SignedOutError extends Error {
  override name = 'SignedOutError';
}

/** A server that is out of order may yet do it; one that says no will say so again. */
const isFinal = (error: unknown) =>
  error instanceof SignedOutError || (error instanceof ServerRefusal && error.status < 500);

const hasLeft = (uid: string) => getCurrentUser()?.uid !== uid;

/** Tries for half a minute what a bad network stops, and never in the name of whoever signs in next. */
export const keepSending = <Result>(uid: string, send: () => Promise<Result>): Promise<Result> =>
  withAggressiveRetry(
    () => {
      if (hasLeft(uid)) throw new SignedOutError('Nothing is sent for somebody who has left.');
      return send();
    },
    { shouldRetry: (error) => !isFinal(error), patienceMs: PATIENCE_MS },
  );

/** The same for what the server would take twice. */
export const keepSendingOnce = <Answer, Found>(
  uid: string,
  call: Omit<RepeatableCall<Answer, Found>, 'isOver'>,
): Promise<Answer | Found> => keepSending(uid, repeatable({ ...call, isOver: () => hasLeft(uid) }));
