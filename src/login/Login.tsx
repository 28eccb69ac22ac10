/*
 * Runs signing in and signing up as one row of pages, of which the `step` in the login state picks
 * the current one. Pages report through callbacks, the callbacks dispatch actions, and the step
 * that results moves the pager. The hooks for routing, for the name and for first-time users get
 * the same `dispatch`, so they can move the login on too. Only `verificationId` lives outside that
 * state, in the session. Nothing renders until the session is ready.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import type { PhoneConfirmation } from '../native/auth';
import { addKeyboardListener } from '../native/keyboard';
import { ClaimUsernameSheet } from '../profile/username/ClaimUsernameSheet';
import { useAuthState } from '../session/AuthProvider';
import type { AuthConfig, AuthTypeConfig } from '../session/authConfig';
import { reportClientData } from '../session/reportClientData';
import { useAuthConfig } from '../session/useAuthConfig';
import { logStartedOnboarding } from '../telemetry/events/account';
import { KeyboardOffset } from '../ui/KeyboardOffset';
import { StaticNavBarScrim } from '../ui/StaticNavBarScrim';
import { useDimensions } from '../ui/useDimensions';
import { FirstTimePages } from './firstTime/FirstTimePages';
import { useFirstTimeFlow } from './firstTime/useFirstTimeFlow';
import { useNameAndUsername } from './firstTime/useNameAndUsername';
import { AboveKeyboard } from './pages/AboveKeyboard';
import { AddEmailPage } from './pages/AddEmailPage';
import { ChoosePasswordPage } from './pages/ChoosePasswordPage';
import { Glow } from './pages/Glow';
import { IntroPage } from './pages/IntroPage';
import { LoginPager, LoginSlot } from './pages/LoginPager';
import { NamePage } from './pages/NamePage';
import { NumberPage } from './pages/NumberPage';
import { PasswordLoginPage } from './pages/PasswordLoginPage';
import { useStepFocus } from './pages/useStepFocus';
import { VerifyNumberPage } from './pages/VerifyNumberPage';
import type { AuthOperation, LoginStep } from './signIn/loginState';
import { useLoginState } from './signIn/useLoginState';
import { useSignInRouting } from './signIn/useSignInRouting';

/**
 * The 'set_up_your_brivet' button overrules both config fields: with it the answer is 'phone',
 * even where `signInAuthTypeConfig` holds something else. Otherwise 'create_account' reads its own
 * field, and any other operation reads the one for signing in.
 */
const getAuthTypeConfig = (config: AuthConfig, operation: AuthOperation): AuthTypeConfig => {
  if (config.authButtonConfig === 'set_up_your_brivet') return 'phone';
  return operation === 'create_account' ? config.createAccountAuthTypeConfig : config.signInAuthTypeConfig;
};

/** Whether the login resumes a sign-up is decided when it first shows, so it waits for the session. */
export const Login = () => (useAuthState().isAuthReady ? <LoginPages /> : null);

function LoginPages() {
  const { insets } = useDimensions();
  const { verificationId, setVerificationId } = useAuthState();
  const config = useAuthConfig();
  const [state, dispatch] = useLoginState();
  const { step, operation, authType, isPasswordLogin, isFirstTimeUser } = state;
  // All three must hold, so somebody who creates an account or signs in by e-mail isn't asked. The
  // routing hook gets the same value that fills the two e-mail slots below. If the two differed,
  // the login could be sent to a step whose slot is empty.
  const asksForEmail =
    config.promptForEmailAfterPhoneSignIn && authType === 'phone' && operation === 'sign_in';

  const inputs = useStepFocus(step);
  const keyboardBeingShown = useKeyboardShown();
  // Has to come before `useFirstTimeFlow`, which takes `enterApp`. The page that asks for an
  // e-mail address calls it as well when it is dismissed.
  const enterApp = useSignInRouting({ state, dispatch, config, asksForEmail });
  const { saveName, usernamePage } = useNameAndUsername({ state, dispatch, config });
  const firstTimeFlow = useFirstTimeFlow(dispatch, enterApp);

  // An effect may return nothing but a cleanup function, so `void` drops whatever the call gives
  // back. The empty list keeps it from running again with each step.
  useEffect(() => void reportClientData(), []);

  function start(operation: AuthOperation) {
    // The parameter hides the `operation` of the state, which keeps its old value until the next
    // render. Both the action and the log therefore use what was just chosen.
    dispatch({ type: 'startOnboarding', operation });
    logStartedOnboarding(config.authButtonConfig, operation, getAuthTypeConfig(config, operation));
  }

  // These three keep their identity between renders as long as `dispatch` does, so a page may list
  // them as effect dependencies without running the effect each time.
  const goToIntro = useCallback(() => dispatch({ type: 'resetToIntro' }), [dispatch]);
  const goToNumber = useCallback(() => dispatch({ type: 'goToNumber' }), [dispatch]);
  const goToAddEmail = useCallback(() => dispatch({ type: 'goToAddEmail' }), [dispatch]);

  // Called by the number page once it goes on with a phone number. The state takes the method and
  // the confirmation, while the number itself becomes the session's `verificationId`.
  // `VerifyNumberPage` gets all three back as props.
  function awaitCode(phone: string, verificationMethod: string, confirmation?: PhoneConfirmation) {
    dispatch({ type: 'phoneVerificationStarted', operation, verificationMethod, confirmation });
    setVerificationId(phone);
  }

  // Takes somebody from choosing a password to signing in with the address already typed. The
  // password slot picks its page by `operation`, so both actions name 'sign_in' instead of the
  // 'create_account' that this render still holds.
  function signInInstead(email: string) {
    dispatch({ type: 'startOnboarding', operation: 'sign_in' });
    dispatch({ type: 'emailPasswordLoginStarted', operation: 'sign_in', email });
  }

  // Props that the pages share. At most one name equals `step`, so no two pages take themselves
  // for the current one.
  const page = (name: LoginStep) => ({ isCurrentLoginScreen: step === name, keyboardBeingShown });

  // The conditions stand inside the slots, not around them, so the first eight slots reach the
  // pager in the same order whichever way the login goes. Only the first-time pages come and go as
  // a group. For example, signing in by phone with a password leaves the verification slot empty
  // and puts `PasswordLoginPage` with `userPhone` into the password slot.
  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <Glow isLow={step !== 'intro'} />
      <Animated.View entering={FadeIn.delay(200)} exiting={FadeOut} style={styles.screen}>
        <LoginPager step={step} isFirstTimeUser={isFirstTimeUser}>
          <LoginSlot step="intro">
            <IntroPage authButtonConfig={config.authButtonConfig} onStart={start} />
          </LoginSlot>
          <LoginSlot step="number">
            <NumberPage
              {...page('number')}
              operation={operation}
              authTypeConfig={getAuthTypeConfig(config, operation)}
              usePasswordForPhoneAuth={config.usePasswordForPhoneAuth}
              phoneInputRef={inputs.phone}
              emailInputRef={inputs.email}
              onBack={goToIntro}
              onContinueWithPhone={awaitCode}
              onContinueWithPhoneAndPassword={(phone) =>
                dispatch({ type: 'phonePasswordLoginStarted', operation, phone })
              }
              onContinueWithEmail={(email) =>
                dispatch({ type: 'emailPasswordLoginStarted', operation, email })
              }
            />
          </LoginSlot>
          <LoginSlot step="verification">
            {authType === 'phone' && !isPasswordLogin && (
              <VerifyNumberPage
                // A new code is typed into an empty field.
                key={state.codesSent}
                {...page('verification')}
                verificationId={verificationId}
                verificationMethod={state.verificationMethod}
                confirmation={state.confirmation}
                textInputRef={inputs.code}
                onBack={goToNumber}
              />
            )}
          </LoginSlot>
          <LoginSlot step="password">
            {isPasswordLogin &&
              (operation === 'create_account' ? (
                <ChoosePasswordPage
                  {...page('password')}
                  userEmail={state.userEmail}
                  textInputRef={inputs.password}
                  onBack={goToNumber}
                  onSignIn={signInInstead}
                />
              ) : (
                <PasswordLoginPage
                  {...page('password')}
                  credential={(authType === 'email' ? state.userEmail : state.userPhone) ?? ''}
                  authType={authType}
                  textInputRef={inputs.password}
                  onBack={goToNumber}
                />
              ))}
          </LoginSlot>
          <LoginSlot step="addEmail">
            {asksForEmail && (
              <AddEmailPage
                {...page('addEmail')}
                dismissable={config.allowSkipEmailAfterPhoneSignIn}
                textInputRef={inputs.addEmail}
                onContinue={(email) => dispatch({ type: 'addEmailSubmitted', email })}
                onDismiss={enterApp}
              />
            )}
          </LoginSlot>
          <LoginSlot step="addEmailPassword">
            {asksForEmail && (
              <ChoosePasswordPage
                {...page('addEmailPassword')}
                linkToCurrentUser
                userEmail={state.linkingEmail}
                textInputRef={inputs.linkPassword}
                onBack={goToAddEmail}
              />
            )}
          </LoginSlot>
          <LoginSlot step="name">
            <NamePage
              {...page('name')}
              firstName={state.firstName}
              lastName={state.lastName}
              setFirstName={(value) => dispatch({ type: 'setFirstName', value })}
              setLastName={(value) => dispatch({ type: 'setLastName', value })}
              textInputRef={inputs.firstName}
              onContinue={saveName}
            />
          </LoginSlot>
          <LoginSlot step="username">
            <AboveKeyboard keyboardBeingShown={keyboardBeingShown}>
              <ClaimUsernameSheet withinOnboarding inputRef={inputs.username} {...usernamePage} />
            </AboveKeyboard>
          </LoginSlot>
          {isFirstTimeUser && <FirstTimePages state={state} dispatch={dispatch} flow={firstTimeFlow} />}
        </LoginPager>
        <KeyboardOffset disableTransition />
      </Animated.View>
      <StaticNavBarScrim />
    </View>
  );
}

/**
 * Follows the keyboard through its events alone, so the answer is false until the first 'show'
 * arrives.
 */
function useKeyboardShown() {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    // `addKeyboardListener` gives back the function that ends the listening. Both are kept for the
    // cleanup.
    const stopListening = [
      addKeyboardListener('show', () => setShown(true)),
      addKeyboardListener('hide', () => setShown(false)),
    ];
    // Without this each new mount would add two more listeners, and the old ones would go on
    // setting the state of a component that is gone.
    return () => {
      for (const stop of stopListening) stop();
    };
  }, []);
  return isShown;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
