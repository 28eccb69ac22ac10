import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { getCurrentUser, sendEmailVerification } from '../../native/auth';
import { logSignInError } from '../../profile/credentials/signInErrors';
import { logLinkedEmailToExistingAccount } from '../../telemetry/events/account';
import { setEmailVerifiedStatus, setHasEmail } from '../../telemetry/userProperties';
import { alert } from '../../ui/dialog/alert';
import { getFailureMessage } from '../../ui/getFailureMessage';
import { linkEmailPassword } from './linkEmailPassword';

const TAG = 'ChoosePasswordPage';

/** Gives the account that is signed in an address and a password; when that fails, the user is told. */
export async function linkEmailToAccount(email: string, password: string, allowsSkip: boolean) {
  try {
    await linkEmailPassword({ email, password });
    reportLink(allowsSkip);
    return true;
  } catch (error) {
    logSignInError(error, 'Failed to link account with email', TAG);
    alert({ title: t('couldnt_save_email_and_password'), message: getFailureMessage(error) });
    return false;
  }
}

/** The address is saved by now: a mail that can't be sent must not make it look lost. */
function reportLink(allowsSkip: boolean) {
  if (!getCurrentUser()?.emailVerified) {
    sendEmailVerification().catch(logger.error);
    setEmailVerifiedStatus(false);
  }
  logLinkedEmailToExistingAccount(allowsSkip);
  setHasEmail(true);
}
