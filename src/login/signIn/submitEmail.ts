import { ensureAnswered } from '../../core/ensureDone';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { hasAddress } from '../../profile/credentials/hasAddress';
import { extractCodeAndMessage } from '../../profile/credentials/signInErrors';
import { alert } from '../../ui/dialog/alert';
import { mayBeOwnAccount } from './createAccountWithEmail';
import type { AuthOperation } from './loginState';
import { validateEmailAddress } from './validateEmailAddress';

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

/**
 * Whether somebody can go on with this address. "own" is one that the account of whoever is signed in has by now;
 * when it is "refused", they have been told why.
 */
export async function submitEmail(
  email: string,
  operation: AuthOperation,
  { tag, logAttempt }: Page,
): Promise<'free' | 'own' | 'refused'> {
  try {
    await validateEmailAddress({ email, operation });
    logAttempt('success');
    return 'free';
  } catch (cause) {
    if (cause instanceof ServerRefusal && isExpected(cause.status)) {
      const { result, title } = REFUSALS[cause.status];
      const known = result === 'emailAlreadyExistsError' && (await findOwnTrace(email));
      if (known) {
        logAttempt('success');
        return known;
      }
      logAttempt(result);
      alert({ title: t(title), message: t('enter_email_correctly') });
      return 'refused';
    }
    const { message } = extractCodeAndMessage(cause);
    logger.error(new Error(`Failed to verify email: ${message}`, { cause }), tag);
    logAttempt('otherError');
    alert({ title: t('couldnt_verify_email'), message: t('connectivity') });
    return 'refused';
  }
}

/** An address can be known only because an answer got lost. */
async function findOwnTrace(email: string) {
  if (mayBeOwnAccount(email)) return 'free';
  return (await ensureAnswered(() => hasAddress(email)).catch(() => false)) ? 'own' : undefined;
}
