/*
 * Decides what happens when somebody leaves the name page or the username page. saveName finds out
 * whether a username step makes sense, finalizes the profile and then dispatches the next page.
 * The callbacks for the username page tell first-time users, who go on to the friends page when
 * they finish, from others, who are then logged in.
 */
import type { Dispatch } from 'react';
import { logger } from '../../core/logger';
import {
  androidSignupRecaptchaEnabled,
  androidUsernamesRecaptchaEnabled,
} from '../../core/remoteConfig/values';
import { persistUsername } from '../../profile/username/persistUsername';
import { useAuthState } from '../../session/AuthProvider';
import { getAppCheckToken } from '../../session/attestation';
import type { AuthConfig } from '../../session/authConfig';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logAddedUsernameAfterSignIn, logCompletedUsername } from '../../telemetry/events/account';
import type { LoginAction, LoginState } from '../signIn/loginState';
import { finalizeProfile } from './finalizeProfile';

/** Without attestation and anti-bot check the server would refuse every username. */
async function canSetUsername() {
  // With this flag off there is nothing to probe, so no token is requested.
  if (!androidSignupRecaptchaEnabled()) return true;
  const token = await getAppCheckToken('username_step_probe', 'Login-handleNamePageContinue');
  // A missing token rules the step out only while the second flag is off; with that flag on, the
  // answer is true even for null.
  return token !== null || androidUsernamesRecaptchaEnabled();
}

interface Login {
  state: LoginState;
  dispatch: Dispatch<LoginAction>;
  config: AuthConfig;
}

/** What the pages for name and username do when they are left. */
export function useNameAndUsername({ state, dispatch, config }: Login) {
  const { setLoggedIn } = useAuthState();
  const { updateCurrentUser } = useCurrentUser();
  const { firstName, lastName, isFirstTimeUser, canSkipUsername } = state;

  return {
    async saveName() {
      // This is settled before the profile is finalized. If either side says no, the user goes
      // from the name straight to the friends page.
      const hasUsernameStep = (await canSetUsername()) && config.promptUsernameSignUp;
      // finalizeProfile has already shown an alert when it returns false, so stopping here leaves
      // the user on the name page, free to try again.
      if (!(await finalizeProfile(firstName.trim(), lastName.trim()))) return;
      // The record was read right after the sign-in, when it had no name.
      updateCurrentUser().catch(logger.error);
      dispatch({ type: hasUsernameStep ? 'goToUsernameAsFirstTimeUser' : 'goToFriend' });
    },

    usernamePage: {
      skippable: canSkipUsername,
      persistUsername: (username: string) =>
        persistUsername(username, 'set_username', 'Login-handleSetUsername'),
      onClaimedUsername() {
        if (isFirstTimeUser) logCompletedUsername();
        else logAddedUsernameAfterSignIn({ allows_skip: canSkipUsername });
      },
      onFinish() {
        if (isFirstTimeUser) dispatch({ type: 'goToFriend' });
        else setLoggedIn(true);
      },
      onSkip: () => setLoggedIn(true),
    },
  };
}
