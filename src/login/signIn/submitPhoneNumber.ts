/*
 * Normalises a typed phone number, asks the server to send a code to it, and turns the outcome
 * into the page's next move. An accepted number leads to the code, status 602 leads to the
 * password, and other refusals or failures are reported, shown in an alert and answered with
 * "stay". What the server call or the phone's own sign-in throws is caught here, so the caller
 * reads the answer's "next" instead of catching.
 */
import { parsePhoneNumberFromString } from 'libphonenumber-js';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import type { PlainTextKey } from '../../i18n/textTypes';
import { type PhoneConfirmation, signInWithPhoneNumber } from '../../native/auth';
import { getModel } from '../../native/device';
import {
  extractCodeAndMessage,
  getBrivetErrorCode,
  getFriendlyPhoneAuthError,
  SendVerificationErrorCode,
} from '../../profile/credentials/signInErrors';
import { sendVerificationCode } from '../../session/sendVerificationCode';
import { logAttemptedPhoneVerification } from '../../telemetry/events/account';
import { alert } from '../../ui/dialog/alert';
import type { AuthOperation } from './loginState';

type PhoneAnswer =
  /** The confirmation is there when the phone itself sent for the code. */
  | { next: 'code'; phone: string; method: string; confirmation?: PhoneConfirmation }
  | { next: 'password'; phone: string }
  /** The user has been told why. */
  | { next: 'stay' };

interface Refusal {
  result: SendVerificationErrorCode;
  title: PlainTextKey;
  message: PlainTextKey;
}

const NO_ACCOUNT = {
  title: 'couldnt_find_account',
  message: 'if_you_havent_already_created_an_account',
} as const;

/**
 * The type promises an entry for any number, but only three statuses have one, so a lookup needs a
 * fallback. 400 and 601 show the same words and differ only in the result that is reported.
 */
const REFUSALS: Record<number, Refusal> = {
  400: { result: SendVerificationErrorCode.Other, ...NO_ACCOUNT },
  600: {
    result: SendVerificationErrorCode.ExistingPhoneNumber,
    title: 'account_already_exists',
    message: 'enter_number_correctly',
  },
  601: { result: SendVerificationErrorCode.UnknownPhoneNumber, ...NO_ACCOUNT },
};
const NO_CODE: Refusal = {
  result: SendVerificationErrorCode.Other,
  title: 'couldnt_send_code',
  message: 'connectivity_cell_reception',
};
/**
 * Kept out of the table because it is no dead end: the user moves on to the password and sees no
 * alert.
 */
const USE_PASSWORD = 602;

interface Request {
  operation: AuthOperation;
  usePasswordForPhoneAuth: boolean;
}

/** Asks the server how the owner of a number signs in, and has the code sent if they do so by code. */
export async function submitPhoneNumber(number: string, request: Request): Promise<PhoneAnswer> {
  const report = (result: string) => logAttemptedPhoneVerification('onboarding', false, result);
  logger.log(`submitted number ${mask(number)}`);
  const parsed = parsePhoneNumberFromString(number, 'US');
  // A number without a country code is read as a US one: "(415) 555-0123" becomes "+14155550123".
  // One that can't be parsed goes to the server as it was typed.
  const phone = parsed?.number ?? number;
  logger.log(`parsed number ${mask(phone)} country ${parsed?.country}`);
  try {
    const method = await sendVerificationCode({
      phone,
      operation: request.operation,
      device_model: getModel(),
      use_password_if_available: request.usePasswordForPhoneAuth,
    });
    // Awaited before success is reported, so that a failure here lands in the catch below and is
    // reported once, as an error.
    const confirmation = method === 'firebase' ? await signInWithPhoneNumber(phone, true) : undefined;
    report('success');
    return { next: 'code', phone, method, confirmation };
  } catch (cause) {
    if (cause instanceof ServerRefusal) {
      if (cause.status === USE_PASSWORD) {
        report(SendVerificationErrorCode.UsePasswordInstead);
        return { next: 'password', phone };
      }
      // A status without an entry, such as 500, gets the general "couldn't send" alert.
      const { result, title, message } = REFUSALS[cause.status] ?? NO_CODE;
      report(result);
      alert({ title: t(title), message: t(message) });
      return { next: 'stay' };
    }
    const { code, message } = extractCodeAndMessage(cause);
    logger.error(new Error(`Failed to submit phone number: ${message}`, { cause }), 'NumberPage');
    report(getBrivetErrorCode(code));
    alert(getFriendlyPhoneAuthError(code, number));
    return { next: 'stay' };
  }
}
