/*
 * Signs in to the account named by credential with a password, or has a reset mail sent for it.
 * The type of the account picks the way: an address goes straight to the native sign-in, a number
 * through the server and a token. Both actions catch their own failures, log them and show an
 * alert. On success the sign-in calls nothing on the parent: the page just ends its submission.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { signInWithEmailAndPassword } from '../../native/auth';
import { captureException } from '../../native/sentry';
import {
  extractCodeAndMessage,
  getCredentialMessage,
  logSignInError,
} from '../../profile/credentials/signInErrors';
import { signInWithToken } from '../../session/signInWithToken';
import { logFailedSignIn } from '../../telemetry/events/account';
import { BrivetButton } from '../../ui/buttons/BrivetButton';
import { alert } from '../../ui/dialog/alert';
import { getFailureMessage } from '../../ui/getFailureMessage';
import { PasswordInput } from '../../ui/PasswordInput';
import { BrivetText } from '../../ui/text/BrivetText';
import { useSubmission } from '../../ui/useSubmission';
import type { LoginPageProps } from '../signIn/loginPage';
import type { AuthType } from '../signIn/loginState';
import { sendPasswordResetEmail } from '../signIn/sendPasswordResetEmail';
import { signInWithPhonePassword } from '../signIn/signInWithPhonePassword';
import { useIsOver } from '../signIn/useIsOver';
import { ContinueButton } from './ContinueButton';
import { LoginPageFrame } from './LoginPageFrame';

const TAG = 'PasswordLoginPage';

interface Props extends LoginPageProps {
  /** The address or, in E.164 form, the number of the account. */
  credential: string;
  authType: AuthType;
}

export function PasswordLoginPage({ credential, authType, ...page }: Props) {
  const { onBack } = page;
  const [password, setPassword] = useState('');
  // Asked when an answer arrives, not when the request starts, since the page may have been left
  // in between.
  const isOver = useIsOver(page.isCurrentLoginScreen);
  // Once true, a line of text replaces the reset button, so a second mail takes going back first.
  const [isResetSent, setResetSent] = useState(false);

  async function signIn() {
    // The phone way passes the server call on while it is still pending, together with isOver,
    // which signInWithToken can ask later.
    if (authType === 'email') await signInWithEmailAndPassword(credential, password);
    else await signInWithToken(signInWithPhonePassword({ phone: credential, password }), isOver);
  }

  const [isLoading, submit] = useSubmission(async () => {
    // Without a credential nothing is sent and no alert appears; the case is just reported.
    if (!credential) {
      captureException(new Error('Attempted login with empty email'));
      return false;
    }
    try {
      await signIn();
      return true;
    } catch (error) {
      const way = authType === 'email' ? 'email' : 'phone and password';
      const code = logSignInError(error, `Failed to sign in account with ${way}`, TAG);
      // A refusal by the server is left out of this event, though logSignInError above has already
      // logged it.
      if (!(error instanceof ServerRefusal)) logFailedSignIn(authType, code, true);
      // Comes after the logging on purpose of order: a failure that arrives once the page is over
      // is still recorded, but brings no alert.
      if (isOver()) return false;
      alert({ title: t('couldnt_sign_in_account'), message: getCredentialMessage(error, 'check_password') });
      return false;
    }
  });

  const [isResetting, reset] = useSubmission(async () => {
    try {
      await sendPasswordResetEmail(authType === 'email' ? { email: credential } : { phone: credential });
      setResetSent(true);
    } catch (cause) {
      const { message } = extractCodeAndMessage(cause);
      logger.error(new Error(`Failed to send password reset email : ${message}`, { cause }), TAG);
      alert({ title: t('couldnt_reset_password'), message: getFailureMessage(cause) });
    }
  });

  // Replaces the onBack from page, for the back button and the back key alike. It clears the
  // password and the reset line first, so that a page that stays mounted doesn't show them for the
  // next credential.
  const goBack = useCallback(() => {
    setResetSent(false);
    setPassword('');
    onBack();
  }, [onBack]);

  return (
    <LoginPageFrame
      {...page}
      title={t('enter_your_password')}
      onBack={goBack}
      footer={<ContinueButton disabled={!password} loading={isLoading} onPress={submit} />}
    >
      <PasswordInput
        password={password}
        setPassword={setPassword}
        onSubmit={password ? submit : undefined}
        textInputRef={page.textInputRef}
      />
      {isResetSent ? (
        <View style={styles.sent}>
          <BrivetText variant="callout" weight={700} color="YELLOW" textAlign="center">
            {t('reset_password_sent')}
          </BrivetText>
        </View>
      ) : (
        <BrivetButton
          size="small"
          backgroundColor="gray"
          textColor="mediumGray"
          loading={isResetting}
          onPress={reset}
        >
          {t('forgot_password')}
        </BrivetButton>
      )}
    </LoginPageFrame>
  );
}

// As high as the button whose place it takes.
const styles = StyleSheet.create({ sent: { minHeight: 38, justifyContent: 'center' } });
