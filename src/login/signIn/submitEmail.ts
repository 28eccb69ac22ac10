import { logger } from '../../core/logger';
import { ServerRefusal, serverFunction } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { extractCodeAndMessage } from '../../profile/credentials/signInErrors';
import { alert } from '../../ui/dialog/alert';
import * as contract from '../contract';
import type { AuthOperation } from './loginState';

const validateEmailAddress = serverFunction('validateEmailAddress', contract.validateEmailAddress);

const REFUSALS = {
  600: { result: 'emailAlreadyExistsError', title: 'email_account_already_exists' },
  601: { result: 'unknownEmailError', title: 'email_account_doesnt_exist' },
} as const;

const isExpected = (status: number): status is keyof typeof REFUSALS => status in REFUSALS;

export type EmailResult = 'success' | 'otherError' | (typeof REFUSALS)[keyof typeof REFUSALS]['result'];

interface Page {
  /** Names the page in the log. */
  tag: string;
  logAttempt: (result: EmailResult) => void;
}

/** Whether somebody can go on with this address; if not, they have been told why. */
export async function submitEmail(
  email: string,
  operation: AuthOperation,
  { tag, logAttempt }: Page,
): Promise<boolean> {
  try {
    await validateEmailAddress({ email, operation });
    logAttempt('success');
    return true;
  } catch (cause) {
    if (cause instanceof ServerRefusal && isExpected(cause.status)) {
      const { result, title } = REFUSALS[cause.status];
      logAttempt(result);
      alert({ title: t(title), message: t('enter_email_correctly') });
      return false;
    }
    const { message } = extractCodeAndMessage(cause);
    logger.error(new Error(`Failed to verify email: ${message}`, { cause }), tag);
    logAttempt('otherError');
    alert({ title: t('couldnt_verify_email'), message: t('connectivity') });
    return false;
  }
}
