import { logger } from '../../core/logger';
import { validateEmailAddress } from '../../core/serverFunctions';
import { t } from '../../i18n/t';
import { alert } from '../../ui/dialog/alert';
import type { AuthOperation } from './loginState';
import { extractCodeAndMessage } from './signInErrors';

const REFUSALS = {
  600: { result: 'emailAlreadyExistsError', title: 'email_account_already_exists' },
  601: { result: 'unknownEmailError', title: 'email_account_doesnt_exist' },
} as const;

const isRefusal = (status: number): status is keyof typeof REFUSALS => status in REFUSALS;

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
  const fail = () => {
    logAttempt('otherError');
    alert({ title: t('couldnt_verify_email'), message: t('connectivity') });
    return false;
  };
  try {
    const status = (await validateEmailAddress({ email, operation })).data?.status;
    if (status === 200) {
      logAttempt('success');
      return true;
    }
    if (!isRefusal(status)) return fail();
    logAttempt(REFUSALS[status].result);
    alert({ title: t(REFUSALS[status].title), message: t('enter_email_correctly') });
    return false;
  } catch (cause) {
    const { message } = extractCodeAndMessage(cause);
    logger.error(new Error(`Failed to verify email: ${message}`, { cause }), tag);
    return fail();
  }
}
