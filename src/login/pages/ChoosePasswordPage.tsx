/*
 * Takes a password for an address that was entered earlier, then either creates an account or
 * links both to the one that is signed in. Failures of the two calls meet in one catch block,
 * which logs them before it chooses a dialog. If the account exists already, the user is offered
 * to sign in, provided the caller passed onSignIn; other failures get an alert with a title that
 * fits the action.
 */
import { useState } from 'react';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { alert as showAlert } from '../../native/alert';
import { captureException } from '../../native/sentry';
import { getCredentialMessage, logSignInError } from '../../profile/credentials/signInErrors';
import { logFailedSignIn } from '../../telemetry/events/account';
import { alert } from '../../ui/dialog/alert';
import { getFailureMessage } from '../../ui/getFailureMessage';
import { PasswordInput } from '../../ui/PasswordInput';
import { useSubmission } from '../../ui/useSubmission';
import { SHORTEST_PASSWORD } from '../contract';
import { AccountExists, createAccountWithEmail } from '../signIn/createAccountWithEmail';
import { linkEmailPassword } from '../signIn/linkEmailPassword';
import type { LoginPageProps } from '../signIn/loginPage';
import { useIsOver } from '../signIn/useIsOver';
import { ContinueButton } from './ContinueButton';
import { LoginPageFrame } from './LoginPageFrame';
import { PasswordRule } from './PasswordRule';

const TAG = 'ChoosePasswordPage';

interface Props extends LoginPageProps {
  userEmail?: string;
  /** Adds address and password to the account that is signed in, in place of a new one. */
  linkToCurrentUser?: boolean;
  /** For somebody who has an account with this address. */
  onSignIn?: (email: string) => void;
}

export function ChoosePasswordPage({ userEmail, linkToCurrentUser = false, onSignIn, ...page }: Props) {
  const [password, setPassword] = useState('');
  const isOver = useIsOver(page.isCurrentLoginScreen);

  const [isLoading, submit] = useSubmission(async () => {
    if (!userEmail) {
      captureException(new Error('ChoosePasswordPage: userEmail is undefined'));
      return false;
    }
    try {
      if (linkToCurrentUser) await linkEmailPassword({ email: userEmail, password });
      else await createAccountWithEmail(userEmail, password, { tag: TAG, isOver });
      return true;
    } catch (failure) {
      const isKnown = failure instanceof AccountExists;
      // AccountExists only wraps the error that matters here: its cause is what gets logged and
      // explained to the user.
      const error = isKnown ? failure.cause : failure;
      const action = linkToCurrentUser ? 'link' : 'sign in';
      const code = logSignInError(error, `Failed to ${action} account with email`, TAG);
      // Linking isn't a sign-in, so its failures aren't counted as one. A refusal by the server
      // isn't counted either.
      if (!linkToCurrentUser && !(error instanceof ServerRefusal)) logFailedSignIn('email', code, true);
      // When the page is over, a failed creation shows no dialog, though it has been logged by
      // now. A failed link is still reported.
      if (!linkToCurrentUser && isOver()) return false;
      // Without onSignIn there is nowhere to send the user, so even an existing account ends in
      // the general alert.
      if (isKnown && onSignIn) offerSignIn(error, () => onSignIn(userEmail));
      else {
        const title = t(linkToCurrentUser ? 'couldnt_save_email_and_password' : 'couldnt_create_account');
        alert({ title, message: getFailureMessage(error) });
      }
      return false;
    }
  });

  // A password of exactly the shortest length passes. The same check governs the button and
  // submitting from the keyboard.
  const isLongEnough = password.length >= SHORTEST_PASSWORD;

  return (
    <LoginPageFrame
      {...page}
      title={t('choose_a_password')}
      footer={<ContinueButton disabled={!isLongEnough} loading={isLoading} onPress={submit} />}
    >
      <PasswordInput
        password={password}
        setPassword={setPassword}
        onSubmit={isLongEnough ? submit : undefined}
        textInputRef={page.textInputRef}
      />
      <PasswordRule />
    </LoginPageFrame>
  );
}

/** The account is there already, and this is not its password. */
function offerSignIn(error: unknown, onSignIn: () => void) {
  const message = getCredentialMessage(error, 'check_password');
  const buttons = [{ text: 'OK' }, { text: t('sign_in'), onPress: onSignIn }];
  // The dialog can't be dismissed without a choice: OK stays on the page for another password,
  // while the other button hands the address to onSignIn.
  showAlert(t('couldnt_sign_in_account'), message, buttons, { cancelable: false });
}
