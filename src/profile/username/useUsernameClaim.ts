import { useEffect, useReducer, useRef } from 'react';
import { ensureDone } from '../../core/ensureDone';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { notifyByTouch } from '../../native/haptics';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { readOwnProfile } from '../../session/readOwnProfile';
import { setHasUsername } from '../../telemetry/userProperties';
import { getFailureMessage } from '../../ui/getFailureMessage';
import { holdPresses } from '../../ui/presses/presses';
import { checkUsername } from './checkUsername';
import { normalizeUsername } from './usernameRules';
import { initialUsernameState, usernamesReducer } from './usernamesReducer';

const REST_MS = 450;
const NOT_ALLOWED = 601;

export interface UsernameClaim {
  persistUsername: (username: string) => Promise<void>;
  onClaimedUsername: () => void;
  onFinish: () => void;
  /** The host moves on at once, so there is no success step. */
  withinOnboarding: boolean;
}

/** Why the server didn't take the username; null when it did. */
async function save(username: string, persistUsername: UsernameClaim['persistUsername']) {
  try {
    // An answer that got lost leaves a name behind that its owner can't claim again.
    const hasUsername = async () => (await readOwnProfile())?.username === username;
    await ensureDone(() => persistUsername(username), hasUsername);
    return null;
  } catch (error) {
    if (error instanceof ServerRefusal) {
      const reason = error.status === NOT_ALLOWED ? 'error_username_abusive' : 'error_username_invalid';
      return { error: t(reason), isRefused: true };
    }
    logger.error(error);
    return { error: getFailureMessage(error), isRefused: false };
  }
}

/** Checks a username as soon as the typing rests, and claims it. */
export function useUsernameClaim(claim: UsernameClaim) {
  const { updateCurrentUser } = useCurrentUser();
  const [state, dispatch] = useReducer(usernamesReducer, initialUsernameState);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isSaving = useRef(false);

  useEffect(() => () => clearTimeout(rest.current), []);

  async function check(username: string) {
    dispatch({ type: 'validate' });
    dispatch({ type: 'username_validated', username, ...(await checkUsername(username)) });
  }

  return {
    state,

    changeText(text: string) {
      const username = normalizeUsername(text);
      dispatch({ type: 'changed_username', username });
      clearTimeout(rest.current);
      if (username) rest.current = setTimeout(() => check(username), REST_MS);
    },

    async checkAgain() {
      await check(state.username);
      // The button saves now, and a username stays for good: the second of two taps was meant for the check.
      holdPresses();
    },

    async saveUsername() {
      if (isSaving.current) return;
      isSaving.current = true;
      dispatch({ type: 'begin_set_username' });
      const failure = await save(state.username, claim.persistUsername);
      if (failure) {
        isSaving.current = false;
        dispatch({ type: 'error', ...failure });
        return;
      }
      notifyByTouch('success');
      updateCurrentUser().catch(logger.error);
      setHasUsername(true);
      claim.onClaimedUsername();
      if (claim.withinOnboarding) claim.onFinish();
      else dispatch({ type: 'username_set' });
    },
  };
}
