import { useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { captureException } from '../../native/sentry';
import { logSignInError } from '../../profile/credentials/signInErrors';
import { logFailedSignIn } from '../../telemetry/events/account';
import { alert } from '../../ui/dialog/alert';
import { PasswordInput } from '../../ui/PasswordInput';
import { useSubmission } from '../../ui/useSubmission';
import { SHORTEST_PASSWORD } from '../contract';
import { createAccountWithEmailPassword } from '../signIn/createAccountWithEmailPassword';
import { linkEmailPassword } from '../signIn/linkEmailPassword';
import type { LoginPageProps } from '../signIn/loginPage';
import { signInWithToken } from '../signIn/signInWithToken';
import { ContinueButton } from './ContinueButton';
import { LoginPageFrame } from './LoginPageFrame';
import { PasswordRule } from './PasswordRule';

const TAG = 'ChoosePasswordPage';

interface Props extends LoginPageProps {
  userEmail?: string;
  /** Adds address and password to the account that is signed in, in place of a new one. */
  linkToCurrentUser?: boolean;
}

export function ChoosePasswordPage({ userEmail, linkToCurrentUser = false, ...page }: Props) {
  const [password, setPassword] = useState('');

  const [isLoading, submit] = useSubmission(async () => {
    if (!userEmail) {
      captureException(new Error('ChoosePasswordPage: userEmail is undefined'));
      return false;
    }
    try {
      const credentials = { email: userEmail, password };
      const answer = linkToCurrentUser
        ? linkEmailPassword(credentials)
        : createAccountWithEmailPassword(credentials, { context: 'signup', tag: TAG });
      if (await signInWithToken(answer)) return true;
      logger.error(new Error('Failed to sign in with custom token'), TAG);
    } catch (error) {
      const action = linkToCurrentUser ? 'link' : 'sign in';
      const code = logSignInError(error, `Failed to ${action} account with email`, TAG);
      if (!linkToCurrentUser) logFailedSignIn('email', code, true);
    }
    const title = t(linkToCurrentUser ? 'couldnt_save_email_and_password' : 'couldnt_create_account');
    alert({ title, message: t('connectivity') });
    return false;
  });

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
