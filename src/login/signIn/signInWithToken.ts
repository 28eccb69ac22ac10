import { ServerRefusal } from '../../core/serverFunction';
import { signInWithCustomToken } from '../../native/auth';

/** Signs in with the token that a server function answers; false when the server refuses to give one. */
export async function signInWithToken(answer: Promise<{ token: string }>): Promise<boolean> {
  try {
    const { token } = await answer;
    await signInWithCustomToken(token);
    return true;
  } catch (error) {
    if (error instanceof ServerRefusal) return false;
    throw error;
  }
}
