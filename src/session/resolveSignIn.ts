import { getUserByUid } from '../core/paths';
import { withDefaultRetry } from '../core/retry';
import { userPreferences } from '../core/stores/userPreferences';
import type { AuthUser } from '../native/auth';
import type { CurrentUserProfile } from './currentUserProfile';

interface SignIn {
  /** False sends the user back into onboarding. */
  loggedIn: boolean;
  /** The name that the account lost. */
  missingName?: string;
}

/** Tells whether a user whose session is there has finished onboarding. */
export async function resolveSignIn({ uid, displayName }: AuthUser): Promise<SignIn> {
  if (displayName) return { loggedIn: userPreferences.getPersistedOnboardingStep(uid) === null };
  try {
    const record = (await withDefaultRetry(() => getUserByUid<CurrentUserProfile>(uid))).data();
    if (!record || record.temp) return { loggedIn: false };
    return { loggedIn: true, missingName: `${record.first_name} ${record.last_name}` };
  } catch {
    // Nobody may be left in front of the splash screen; from the login they can go on.
    return { loggedIn: false };
  }
}
