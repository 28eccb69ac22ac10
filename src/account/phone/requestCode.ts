import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { sendPhoneCode } from '../../native/auth';
import { getModel } from '../../native/device';
import {
  extractCodeAndMessage,
  getBrivetErrorCode,
  getFriendlyPhoneAuthError,
  PhoneVerificationError,
  SendVerificationErrorCode,
} from '../../profile/credentials/signInErrors';
import { sendVerificationCode } from '../../session/sendVerificationCode';
import { logAttemptedPhoneVerification } from '../../telemetry/events/account';

const NUMBER_IS_TAKEN = 600;

const report = (result: string) => logAttemptedPhoneVerification('edit_number', false, result);

/**
 * Has a code sent to the number that is to become the user's. Answers an id when the sign-in service sent it,
 * which then checks it as well; without one that is the server's part. Null: the number is proved, and no code comes.
 */
export async function requestCode(phone: string): Promise<string | null | undefined> {
  try {
    const method = await sendVerificationCode({
      phone,
      operation: 'change_number',
      device_model: getModel(),
    });
    const verificationId = method === 'firebase' ? await sendPhoneCode(phone) : undefined;
    report('success');
    return verificationId;
  } catch (cause) {
    throw explain(cause, phone);
  }
}

function explain(cause: unknown, phone: string): PhoneVerificationError {
  if (cause instanceof ServerRefusal && cause.status === NUMBER_IS_TAKEN) {
    report(SendVerificationErrorCode.ExistingPhoneNumber);
    return new PhoneVerificationError(t('account_already_exists'), t('enter_number_correctly'));
  }
  const { code, message } = extractCodeAndMessage(cause);
  if (!(cause instanceof ServerRefusal)) {
    const failure = new Error(`Failed to send phone verification code. Error: ${message}`, { cause });
    logger.error(failure, 'ChangePhoneNumberSheet');
  }
  report(getBrivetErrorCode(code));
  const friendly = getFriendlyPhoneAuthError(code, phone);
  return new PhoneVerificationError(friendly.title, friendly.message);
}
