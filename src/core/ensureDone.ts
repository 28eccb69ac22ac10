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
 * Makes a change at the server, and fails only if it wasn't made. When just the answer got lost, `lookAgain` asks the
 * server, never the phone's own copy, which may still show what the user wished for. What it finds stands in for the
 * answer; nothing, or false, means that the change wasn't made.
 *
 *     await ensureDone(() => remove({ user_uid: uid }), async () => !(await readFromServer('friends', uid)));
 */
export async function ensureDone<Answer, Found>(
  change: () => Promise<Answer>,
  lookAgain: () => Promise<Found | false | undefined>,
): Promise<Answer | Found> {
  try {
    return await change();
  } catch (error) {
    const found = !isRefusal(error) && (await lookAgain().catch(() => false as const));
    if (!found) throw error;
    return found;
  }
}
