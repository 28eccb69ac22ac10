import { signInWithCustomToken } from '../../native/auth';

/** Signs in with the token that a server function answers. */
export async function signInWithToken(answer: Promise<{ token: string }>): Promise<void> {
  const { token } = await answer;
  await signInWithCustomToken(token);
}
