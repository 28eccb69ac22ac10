/*
 * Takes the code that was sent to a phone number and confirms it, either on the confirmation
 * object that the native sign-in gave or by a server call that leads to a token. The method with
 * which the code was sent decides which. Whatever goes wrong in confirmCode, a missing value
 * included, is thrown and handled in one place, the submission's catch, which logs it and alerts
 * while the page still matters.
 */
import { useCallback, useState } from 'react';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import type { PhoneConfirmation } from '../../native/auth';
import { LoginTextInput } from '../../profile/credentials/LoginTextInput';
import { getCredentialMessage, logSignInError } from '../../profile/credentials/signInErrors';
import { signInWithToken } from '../../session/signInWithToken';
import { logFailedSignIn } from '../../telemetry/events/account';
import { alert } from '../../ui/dialog/alert';
import { BrivetText } from '../../ui/text/BrivetText';
import { useSubmission } from '../../ui/useSubmission';
import { checkVerificationCode } from '../signIn/checkVerificationCode';
import type { LoginPageProps } from '../signIn/loginPage';
import { useIsOver } from '../signIn/useIsOver';
import { ContinueButton } from './ContinueButton';
import { LoginPageFrame } from './LoginPageFrame';

const CODE_LENGTH = 6;
const TAG = 'VerifyNumberPage';

interface Props extends LoginPageProps {
  /** The number to which the code was sent. */
  verificationId?: string;
  /**
   * 'firebase' needs the confirmation below; any other value, or none, sends the code to the
   * server.
   */
  verificationMethod?: string;
  confirmation?: PhoneConfirmation;
}

export function VerifyNumberPage({ verificationId, verificationMethod, confirmation, ...page }: Props) {
  const { onBack } = page;
  const [code, setCode] = useState('');
  const isOver = useIsOver(page.isCurrentLoginScreen);

  async function confirmCode() {
    // Thrown rather than shown here, so it ends in the same alert as a failed code.
    if (!verificationId) throw new Error(t('make_sure_you_entered_the_verification_code_correctly'));
    logger.log(`submitted verification code ${mask(code, 3)}`);
    if (verificationMethod === 'firebase') {
      if (!confirmation) throw new Error('No code was asked for on this phone.');
      // The confirmation belongs to the request that sent the code, so neither the number nor a
      // token is needed here.
      return confirmation.confirm(code);
    }
    await signInWithToken(checkVerificationCode({ phone: verificationId, verification_code: code }), isOver);
  }

  const [isLoading, submit] = useSubmission(async () => {
    try {
      await confirmCode();
      return true;
    } catch (error) {
      const signInCode = logSignInError(error, 'Failed to confirm verification code', TAG);
      // Refusals by the server are left out of this event; errors thrown above, such as a missing
      // confirmation, are counted.
      if (!(error instanceof ServerRefusal)) logFailedSignIn('phone', signInCode, false);
      // Past this point the alert would appear over whatever page came next.
      if (isOver()) return false;
      alert({
        title: t('couldnt_verify_number'),
        message: getCredentialMessage(error, 'make_sure_you_entered_the_verification_code_correctly'),
      });
      return false;
    }
  });

  const goBack = useCallback(() => {
    logger.log('pressed back to number page');
    onBack();
  }, [onBack]);

  // Looks at the length alone: '12345' keeps the button disabled, '123456' enables it. Nothing is
  // sent until somebody submits.
  const isComplete = code.length === CODE_LENGTH;

  return (
    <LoginPageFrame
      {...page}
      title={t('verify_your_number')}
      onBack={goBack}
      footer={<ContinueButton disabled={!isComplete} loading={isLoading} onPress={submit} />}
    >
      <LoginTextInput
        ref={page.textInputRef}
        value={code}
        onChangeText={setCode}
        onSubmitEditing={isComplete ? submit : undefined}
        placeholder={t('6_digit_code')}
        keyboardType="number-pad"
        autoComplete="one-time-code"
      />
      <BrivetText variant="callout" weight={700} color="WHITE70" textAlign="center">
        {t('you_should_have_just_received_a_text_with_your_code')}
      </BrivetText>
    </LoginPageFrame>
  );
}
