import { ServerRefusal } from './serverFunction';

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

/**
 * Makes a change at the server, and fails only if it wasn't made. When just the answer got lost, `isDone` looks at
 * the server, never at the phone's own copy, which may still show what the user wished for. Gives the answer, or
 * nothing when that got lost.
 *
 *     await ensureDone(() => remove({ user_uid: uid }), async () => !(await readFromServer('friends', uid)));
 */
export async function ensureDone<Answer>(change: () => Promise<Answer>, isDone: () => Promise<boolean>) {
  try {
    return await change();
  } catch (error) {
    if (isRefusal(error) || !(await isDone().catch(() => false))) throw error;
    return undefined;
  }
}
