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
 * the server, never at the phone's own copy, which may still show what the user wished for.
 *
 *     await ensureDone(() => removeFriend({ user_uid: uid }), async () => !(await isFriendAtServer(uid)));
 */
export async function ensureDone(change: () => Promise<unknown>, isDone: () => Promise<boolean>) {
  try {
    await change();
  } catch (error) {
    if (isRefusal(error) || !(await isDone().catch(() => false))) throw error;
  }
}
