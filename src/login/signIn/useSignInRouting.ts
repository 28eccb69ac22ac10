/*
 * Waits for the sign-in service to report a user while the login stands on a step that expects it,
 * and then sends that user onward. The sign-in steps listen for a change of who is signed in; the
 * two steps that add an e-mail address listen for changes to the user and wait for a password.
 * Both paths read the profile record, log what happened and let routeAfterSignIn choose the next
 * page or enter the app. Leaving those steps ends the listening and cancels work under way.
 */
import { type Dispatch, useCallback, useEffect, useRef } from 'react';
import { setLastPresentedEmailPrompt, setLastPresentedUsernamePrompt } from '../../core/legacyStore';
import { logger } from '../../core/logger';
import { cache } from '../../core/stores/cache';
import { type AuthUser, onAuthStateChanged, onUserChanged, sendEmailVerification } from '../../native/auth';
import { sharedStorage } from '../../native/sharedStorage';
import { useAuthState } from '../../session/AuthProvider';
import type { AuthConfig } from '../../session/authConfig';
import type { CurrentUserProfile } from '../../session/currentUserProfile';
import {
  logCompletedRegistration,
  logLinkedEmailAfterSignIn,
  logPromptedAddEmailAfterSignIn,
  logPromptedAddUsernameAfterSignIn,
  logSignedIn,
} from '../../telemetry/events/account';
import { setEmailVerifiedStatus, setSignedInProperties } from '../../telemetry/userProperties';
import { WIDGET_SHARED_STORAGE_KEYS } from '../../widget/widgetBridge';
import { getPageAfterSignIn } from './getPageAfterSignIn';
import type { LoginAction, LoginState, LoginStep } from './loginState';
import { readSignedInUser } from './readSignedInUser';

/** "number" is among them for whoever went back there while the sign-in was still under way. */
const SIGN_IN_STEPS: readonly LoginStep[] = ['intro', 'number', 'verification', 'password'];

const hasPassword = (user: AuthUser) => user.providerIds.includes('password');

/**
 * A missing record counts as incomplete, just like a temporary one; logSignIn then records a
 * registration instead of a sign-in.
 */
const isComplete = (record: CurrentUserProfile | undefined) => record !== undefined && !record.temp;

/**
 * Callers don't wait for the mail: a failure is logged and does not hold up the routing.
 */
const verifyEmail = () => {
  sendEmailVerification().catch(logger.error);
};

function logSignIn(
  user: AuthUser,
  record: CurrentUserProfile | undefined,
  { authType, isPasswordLogin }: LoginState,
) {
  // The address comes from the signed-in user but the phone number from the profile record, so
  // without a record hasPhone is false.
  const account = { latestAuthType: authType, hasEmail: !!user.email, hasPhone: !!record?.phone };
  if (isComplete(record)) {
    logSignedIn(authType, isPasswordLogin, false);
    setSignedInProperties(account);
  } else {
    logCompletedRegistration(authType, false);
    setSignedInProperties({ signUpAuthType: authType, ...account });
  }
}

/** Hands on who is signed in; a newer report, or the end of listening, aborts the work on the last one. */
function listen(
  subscribe: typeof onAuthStateChanged,
  handle: (user: AuthUser, signal: AbortSignal) => Promise<void>,
) {
  let work = new AbortController();
  const stop = subscribe((user) => {
    // This also happens when the report is null: a sign-out cancels the work under way and starts
    // none.
    work.abort();
    // An aborted controller can't be used again, so each report gets a new one, and a handler can
    // tell from its own signal whether it is still the latest.
    work = new AbortController();
    if (user) handle(user, work.signal).catch(logger.error);
  });
  return () => {
    stop();
    work.abort();
  };
}

const setWidgetOnboarding = (isOnboarding: boolean) => {
  sharedStorage.setBoolean(WIDGET_SHARED_STORAGE_KEYS.IS_ONBOARDING, isOnboarding).catch(logger.error);
};

interface Login {
  state: LoginState;
  dispatch: Dispatch<LoginAction>;
  config: AuthConfig;
  /** Somebody who signs in by phone is asked for an e-mail address. */
  asksForEmail: boolean;
}

/** Takes everybody who signs in to where they go on. Answers the way into the app. */
export function useSignInRouting({ state, dispatch, config, asksForEmail }: Login) {
  const { setLoggedIn } = useAuthState();
  // Refreshed at each render and read by the callbacks when they run. They see current values
  // without listing them as dependencies, which would restart the listeners and abort their work
  // whenever the state changed.
  const latest = useRef({ state, config, asksForEmail });
  latest.current = { state, config, asksForEmail };

  const enterApp = useCallback(() => {
    setWidgetOnboarding(false);
    setLoggedIn(true);
  }, [setLoggedIn]);

  const routeAfterSignIn = useCallback(
    (user: AuthUser, record: CurrentUserProfile | undefined) => {
      const { config, asksForEmail } = latest.current;
      const page = getPageAfterSignIn(
        { isComplete: isComplete(record), hasPassword: hasPassword(user), hasUsername: !!record?.username },
        { asksForEmail, asksForUsername: config.promptUsernameSignIn ?? false },
      );
      switch (page) {
        case 'name':
          dispatch({ type: 'goToName' });
          // Stays set while somebody new goes through the steps, until enterApp clears it.
          setWidgetOnboarding(true);
          cache.setLastPresentedBirthdayPrompt(user.uid, Date.now());
          break;
        case 'addEmail':
          dispatch({ type: 'goToAddEmail' });
          setLastPresentedEmailPrompt(user.uid, Date.now());
          logPromptedAddEmailAfterSignIn(config.allowSkipEmailAfterPhoneSignIn);
          break;
        case 'username': {
          const canSkip = config.allowSkipUsernameSignIn ?? false;
          dispatch({ type: 'goToUsernameAsReturningUser', canSkip });
          setLastPresentedUsernamePrompt(user.uid, Date.now());
          logPromptedAddUsernameAfterSignIn({ allows_skip: canSkip });
          break;
        }
        case 'home':
          enterApp();
      }
    },
    [dispatch, enterApp],
  );

  const { step } = state;
  // The effect depends on this boolean, not on the step itself. Going from "number" to
  // "verification" leaves it true, so the listener stays and a profile read under way is not
  // cancelled.
  const awaitsSignIn = SIGN_IN_STEPS.includes(step);

  useEffect(() => {
    if (!awaitsSignIn) return undefined;
    return listen(onAuthStateChanged, async (user, signal) => {
      const record = await readSignedInUser(user.uid, signal);
      // The read may end after a newer report or after the step was left; going on would log and
      // route a user who is no longer the current one.
      if (signal.aborted) return;
      const { state } = latest.current;
      // Whoever stands on the first page signed in before the app was closed.
      if (state.step !== 'intro') logSignIn(user, record, state);
      setEmailVerifiedStatus(user.emailVerified);
      // Only an account just created with an address gets the mail here; a returning user with an
      // unverified address does not.
      const isNewAddress = state.authType === 'email' && state.operation === 'create_account';
      if (isNewAddress && user.email && !user.emailVerified) verifyEmail();
      routeAfterSignIn(user, record);
    });
  }, [awaitsSignIn, routeAfterSignIn]);

  // Whoever goes back to the address while it is being saved would be told that it is taken.
  const awaitsLink = step === 'addEmailPassword' || step === 'addEmail';

  useEffect(() => {
    if (!awaitsLink) return undefined;
    return listen(onUserChanged, async (user, signal) => {
      // Changes to the user can be reported before the password is linked; those are passed over,
      // and the listener waits for the next.
      if (!hasPassword(user)) return;
      const record = await readSignedInUser(user.uid, signal);
      if (signal.aborted) return;
      const { state, config } = latest.current;
      setEmailVerifiedStatus(user.emailVerified);
      if (!user.emailVerified) verifyEmail();
      logLinkedEmailAfterSignIn(config.allowSkipEmailAfterPhoneSignIn);
      setSignedInProperties({ latestAuthType: state.authType, hasEmail: true, hasPhone: true });
      // The page is chosen anew, now with hasPassword true and the record as just read.
      routeAfterSignIn(user, record);
    });
  }, [awaitsLink, routeAfterSignIn]);

  return enterApp;
}
