/*
 * Turns failures of signing in and of phone verification into words for the user and into log
 * entries. A thrown value is reduced to a code and a message, and the code is mapped to a smaller
 * set of the app's own, from which the text is chosen. Logging goes by a separate list, so a code
 * can have its own text and still be logged, as 'auth/quota-exceeded' does.
 */
import { isRefusal } from '../../core/ensureDone';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import type { PlainTextKey } from '../../i18n/textTypes';

/** How a phone verification went wrong, as analytics know it. */
export const SendVerificationErrorCode = {
  QuotaExceeded: 'quotaExceededError',
  TooManyRequests: 'tooManyAttemptsError',
  NetworkRequestFailed: 'networkError',
  MissingPhoneNumber: 'missingPhoneError',
  InvalidPhoneNumber: 'invalidPhoneError',
  ExistingPhoneNumber: 'existingNumberError',
  UnknownPhoneNumber: 'unknownPhoneError',
  UsePasswordInstead: 'usePasswordInstead',
  Other: 'otherError',
} as const;
/**
 * The union of the object's values; sharing its name lets one import serve as value and type.
 */
export type SendVerificationErrorCode =
  (typeof SendVerificationErrorCode)[keyof typeof SendVerificationErrorCode];

/** Carries what the user is to read. */
export class PhoneVerificationError extends Error {
  /**
   * Without this the name would be the inherited 'Error'.
   */
  override readonly name = 'PhoneVerificationError';

  constructor(
    readonly title: string,
    message: string,
  ) {
    super(message);
  }
}

const CODES: Record<string, SendVerificationErrorCode> = {
  'auth/quota-exceeded': SendVerificationErrorCode.QuotaExceeded,
  'auth/too-many-requests': SendVerificationErrorCode.TooManyRequests,
  'auth/network-request-failed': SendVerificationErrorCode.NetworkRequestFailed,
  'auth/missing-phone-number': SendVerificationErrorCode.MissingPhoneNumber,
  'auth/invalid-phone-number': SendVerificationErrorCode.InvalidPhoneNumber,
};

/**
 * A missing or unlisted code becomes `Other`, so callers can switch on the result without handling
 * undefined.
 */
export const getBrivetErrorCode = (code?: string): SendVerificationErrorCode =>
  CODES[code ?? ''] ?? SendVerificationErrorCode.Other;

/** What people do, not what the app does wrong. */
const EXPECTED_CODES = new Set([
  'auth/captcha-check-failed',
  'auth/user-not-found',
  'auth/user-disabled',
  'auth/email-already-in-use',
  'auth/invalid-phone-number',
  'auth/invalid-email',
  'auth/invalid-verification-code',
  'auth/wrong-password',
  'auth/too-many-requests',
  'unauthenticated',
]);

/**
 * Goes by exclusion: a code that nobody has listed is logged.
 */
export const shouldLogFirebaseAuthError = (code: string) => !EXPECTED_CODES.has(code);

function getCodeSendingMessage(code: string | undefined, phone: string) {
  switch (getBrivetErrorCode(code)) {
    case SendVerificationErrorCode.MissingPhoneNumber:
    case SendVerificationErrorCode.InvalidPhoneNumber:
      return t('number_not_recognized', { phone });
    case SendVerificationErrorCode.TooManyRequests:
    case SendVerificationErrorCode.QuotaExceeded:
      return t('too_many_attempts');
    case SendVerificationErrorCode.NetworkRequestFailed:
      return t('make_sure_your_device_is_connected_to_the_internet_and_try_again');
    // `Other` ends here, so an unknown code or none at all gives the advice about reception.
    default:
      return t('connectivity_cell_reception');
  }
}

const TOO_MANY_REQUESTS = 429;

/** What to tell of a password or code that led nowhere. It was wrong only if somebody has looked at it. */
export function getCredentialMessage(error: unknown, wrong: PlainTextKey): string {
  if (!isRefusal(error)) return t('connectivity');
  // A server refusal is judged by its status, anything else by its code. Status 429 and
  // 'auth/too-many-requests' both count as blocked, while status 400 leads to `wrong`.
  const isBlocked =
    error instanceof ServerRefusal
      ? error.status === TOO_MANY_REQUESTS
      : getBrivetErrorCode(extractCodeAndMessage(error).code) === SendVerificationErrorCode.TooManyRequests;
  return t(isBlocked ? 'too_many_attempts' : wrong);
}

export const getFriendlyPhoneAuthError = (code: string | undefined, phone: string) => ({
  title: t('couldnt_send_code'),
  message: getCodeSendingMessage(code, phone),
});

/**
 * Accepts whatever was thrown: a plain text becomes the message, and a numeric code becomes a
 * string. A key that the failure lacks is left out of the result.
 */
export function extractCodeAndMessage(failure: unknown): { code?: string; message?: string } {
  if (typeof failure !== 'object' || failure === null) return { message: String(failure) };
  return {
    ...('code' in failure && { code: String(failure.code) }),
    ...('message' in failure && { message: String(failure.message) }),
  };
}

/** Logs a failed sign-in, unless it is one that people bring about themselves. Answers its code. */
export function logSignInError(failure: unknown, what: string, tag: string): string | undefined {
  const { code, message } = extractCodeAndMessage(failure);
  // Without a code there is nothing to match against the expected ones, so the failure is logged.
  if (!code || shouldLogFirebaseAuthError(code)) {
    logger.error(new Error(`${what}: ${message}`, { cause: failure }), tag);
  }
  // Answered whether or not the failure was logged, so the caller can still choose a message by
  // it.
  return code;
}
