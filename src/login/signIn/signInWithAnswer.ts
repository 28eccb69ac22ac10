import type { FunctionResult } from '../../core/serverFunctions';
import { signInWithCustomToken } from '../../native/auth';

/** Signs in with the token in a server function's answer; false when the server gave none. */
export async function signInWithAnswer({ data: body }: FunctionResult): Promise<boolean> {
  const token = body?.token;
  if (typeof token !== 'string' || !token) return false;
  await signInWithCustomToken(token);
  return true;
}
