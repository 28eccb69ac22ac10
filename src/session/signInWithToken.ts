import { signInWithCustomToken } from '../native/auth';

/** Signs in with the token that a server function answers, unless whoever asked for it has left by then. */
export async function signInWithToken(
  answer: Promise<{ token: string }>,
  isOver: () => boolean,
): Promise<void> {
  const { token } = await answer;
  if (!isOver()) await signInWithCustomToken(token);
}
