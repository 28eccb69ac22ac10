/*
 * Holds the login's reducer state and mirrors the step of a signed-in first-time user into the
 * stored preferences.
 */
import { useEffect, useReducer } from 'react';
import { PERSISTED_ONBOARDING_STEPS, userPreferences } from '../../core/stores/userPreferences';
import { useAuthState } from '../../session/AuthProvider';
import { initialLoginState, loginReducer, readResumeStep } from './loginState';

/** The login's state; the steps at which somebody new resumes outlive the app. */
export function useLoginState() {
  const { authUserId: uid } = useAuthState();
  // The initialiser runs at the first render only; a uid that arrives later does not restart the
  // login at a stored step.
  const [state, dispatch] = useReducer(loginReducer, uid, (uid) => initialLoginState(readResumeStep(uid)));
  const { step, isFirstTimeUser } = state;

  useEffect(() => {
    if (!uid || !isFirstTimeUser) return;
    // A step outside the list clears the stored one, so no outdated step stays behind.
    const resumeStep = PERSISTED_ONBOARDING_STEPS.find((name) => name === step);
    if (resumeStep) userPreferences.setPersistedOnboardingStep(uid, resumeStep);
    else userPreferences.removePersistedOnboardingStep(uid);
  }, [uid, isFirstTimeUser, step]);

  return [state, dispatch] as const;
}
