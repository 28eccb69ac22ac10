import { getCurrentUser, reloadUser } from '../../native/auth';

/** Whether the user's account has this address by now, whichever phone gave it. */
export async function hasAddress(email: string): Promise<boolean> {
  await reloadUser();
  return getCurrentUser()?.email?.toLowerCase() === email.trim().toLowerCase();
}
