import { onlineManager } from '@tanstack/react-query';
import { getCurrentUser } from '../native/auth';
import { timeout } from './async';
import { lookUntilSure } from './lookUntilSure';
import { ServerRefusal } from './serverFunction';
import { SERVER_NEEDS } from './serverNeeds';

/** Answers of the hosted service itself that another try would only get again. */
const FINAL_CODES = ['invalid-argument', 'permission-denied', 'not-found', 'failed-precondition'];

const isFinalCode = (code: string) =>
  code.startsWith('auth/')
    ? code !== 'auth/network-request-failed'
    : FINAL_CODES.some((final) => code.endsWith(final));

/** Whether the server said no. After any other failure it may have done what it was asked for. */
export const isRefusal = (error: unknown): boolean =>
  error instanceof ServerRefusal ||
  (error instanceof Error && 'code' in error && isFinalCode(String(error.code)));

export interface RepeatableCall<Answer, Found> {
  call: () => Promise<Answer>;
  /** Asks the server, never the phone's own copy, which may still show what the user wished for. */
  look: () => Promise<Found | false | undefined>;
  /** Whoever asked has left: from then on nothing goes out in their name. */
  isOver?: () => boolean;
  /** An earlier run of the app may have made the call. */
  mayBeDone?: boolean;
}

/**
 * Gives a call that can be made again until it works, although the server would carry it out twice: after each lost
 * answer it goes out again only once a look has shown that it wasn't done. What the look finds stands in for the answer.
 *
 *     await keepTrying(repeatable({ call: react, look: findReaction, isOver: () => signal.aborted }), signal);
 */
export function repeatable<Answer, Found>({
  call,
  look,
  isOver = () => false,
  mayBeDone = false,
}: RepeatableCall<Answer, Found>): () => Promise<Answer | Found> {
  let isUncertain = mayBeDone;
  let firstLookAt: number | undefined;

  async function findDone() {
    firstLookAt ??= performance.now();
    const found = await lookUntilSure(look, { firstLookAt, isOver });
    isUncertain = false;
    return found;
  }

  return async () => {
    const done = isUncertain && (await findDone());
    if (done) return done;
    if (isOver()) throw new Error('Whoever asked has left.');
    const hasNetwork = onlineManager.isOnline();
    try {
      return await call();
    } catch (error) {
      // Without a network nothing leaves the phone, and there is nothing to wait for.
      if (!hasNetwork || isRefusal(error)) throw error;
      isUncertain = true;
      firstLookAt = undefined;
      const found = await findDone().catch(() => undefined);
      if (!found) throw error;
      return found;
    }
  };
}

/**
 * Makes a change at the server, and fails only if it wasn't made: when just the answer got lost, `lookAgain` finds what
 * stands in for it, or nothing. Never settles for somebody who has signed out meanwhile, nor does what waits for it;
 * a change of several steps asks `isOver` between them.
 *
 *     await ensureDone(() => remove({ user_uid: uid }), async () => !(await readFromServer('friends', uid)));
 */
export async function ensureDone<Answer, Found>(
  change: (isOver: () => boolean) => Promise<Answer>,
  lookAgain: () => Promise<Found | false | undefined>,
): Promise<Answer | Found> {
  const uid = getCurrentUser()?.uid;
  const isOver = () => getCurrentUser()?.uid !== uid;
  try {
    return await repeatable({ call: () => change(isOver), look: lookAgain, isOver })();
  } finally {
    if (isOver()) await new Promise(() => {});
  }
}

/** Asks the server something, and fails only if it doesn't answer for as long as `ensureDone` waits. */
export async function ensureAnswered<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const look = async () => ({ answer: await ask() });
  return (await ensureDone(() => Promise.race([look(), timeout(SERVER_NEEDS)]), look)).answer;
}
