/*
 * Leads the user from entering a number to confirming the code sent to it.
 * `PhoneVerificationSteps` draws both steps and calls back here, first to request a code and then
 * to verify it. The id from the request is kept in between, as the confirmation needs it.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { logger } from '../../core/logger';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import { PhoneVerificationError } from '../../profile/credentials/signInErrors';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logChangedPhoneNumber } from '../../telemetry/events/account';
import { defineSheet, useCloseSheet } from '../../ui/sheets/openSheets';
import { confirmNumber } from './confirmNumber';
import { PhoneVerificationSteps, type VerificationStep } from './PhoneVerificationSteps';
import { requestCode } from './requestCode';

/** Gives the account another phone number, once a code has proved whose it is. */
function ChangePhoneNumberSheet() {
  const { currentUser, updateCurrentUser } = useCurrentUser();
  const [step, setStep] = useState<VerificationStep>('phone');
  // A ref, because nothing on screen depends on it and `verify` must read the latest one. A new
  // request overwrites it.
  const verificationId = useRef<string | null>(undefined);

  async function verify(phone: string, code: string) {
    try {
      // The user is refreshed only after the number is confirmed, and success is logged after
      // both.
      await confirmNumber({ phone, code, verificationId: verificationId.current });
      await updateCurrentUser();
      logChangedPhoneNumber(true);
    } catch (cause) {
      // A `PhoneVerificationError` is not written to the error log; anything else is, with the
      // number masked.
      if (!(cause instanceof PhoneVerificationError)) {
        const failure = new Error(`Failed to verify changed phone number for ${mask(phone)}`, { cause });
        logger.error(failure, 'ChangePhoneNumberSheet');
      }
      logChangedPhoneNumber(false);
      // Thrown on, so that the promise given to the steps rejects.
      throw cause;
    }
  }

  return (
    <PhoneVerificationSteps
      autoFocus
      withKeyboardOffset
      step={step}
      onStepChange={setStep}
      onBack={() => setStep('phone')}
      initialPhone={currentUser?.phone}
      copy={{ phoneTitle: t('edit_your_number') }}
      onSendCode={async (phone) => {
        // Stored before the answer goes back. The steps learn only whether the result was null,
        // not the id itself.
        verificationId.current = await requestCode(phone);
        return verificationId.current === null ? null : undefined;
      }}
      onVerify={verify}
      onVerified={useCloseSheet()}
    />
  );
}

export const changePhoneNumberSheet = defineSheet(ChangePhoneNumberSheet, () => ({
  accessibilityLabel: t('edit_your_number'),
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.fill,
}));

const styles = StyleSheet.create({ fill: { flex: 1 } });
