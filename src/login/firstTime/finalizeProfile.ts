import { logger } from '../../core/logger';
import { finalizeTemporaryUser } from '../../core/serverFunctions';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import { getCurrentUser, updateProfile } from '../../native/auth';
import { logCompletedProfileInfo } from '../../telemetry/events/account';
import { alert } from '../../ui/dialog/alert';
import { getFailureMessage } from '../../ui/getFailureMessage';
import { extractCodeAndMessage } from '../signIn/signInErrors';

/**
 * Makes the new account a real one under this name, and tells the user when that fails. The name
 * reaches the identity only after the server has taken it: at the next start, a user whose identity
 * has a name counts as signed up.
 */
export async function finalizeProfile(firstName: string, lastName: string): Promise<boolean> {
  try {
    logger.log('finalizing temp user');
    const { data: body } = await finalizeTemporaryUser({
      first_name: firstName,
      last_name: lastName,
      require_username: false,
    });
    if ((body.status ?? 200) !== 200) {
      alert({ title: t('something_went_wrong'), message: body.errors?.[0] ?? t('connectivity') });
      return false;
    }
    const displayName = `${firstName} ${lastName}`;
    logger.log(`finalized temp user, setting user display name to ${mask(displayName, 2)}`);
    if (!getCurrentUser()) throw new Error('Cannot finalize profile without an authenticated user');
    await updateProfile({ displayName });
    logCompletedProfileInfo((body.data as { is_invite?: boolean } | undefined)?.is_invite === true);
    return true;
  } catch (cause) {
    logger.error(new Error(`Failed to register user: ${extractCodeAndMessage(cause).message}`, { cause }));
    alert({ title: t('something_went_wrong'), message: getFailureMessage(cause) });
    return false;
  }
}
