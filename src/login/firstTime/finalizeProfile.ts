import { ensureDone } from '../../core/ensureDone';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import { getCurrentUser, updateProfile } from '../../native/auth';
import { extractCodeAndMessage } from '../../profile/credentials/signInErrors';
import { readOwnProfile } from '../../session/readOwnProfile';
import { logCompletedProfileInfo } from '../../telemetry/events/account';
import { alert } from '../../ui/dialog/alert';
import { getFailureMessage } from '../../ui/getFailureMessage';
import * as contract from '../contract';

const finalizeTemporaryUser = serverFunction('finalizeTemporaryUser', contract.finalizeTemporaryUser);

/**
 * Makes the new account a real one under this name, and tells the user when that fails. The name
 * reaches the identity only after the server has taken it: at the next start, a user whose identity
 * has a name counts as signed up.
 */
export async function finalizeProfile(firstName: string, lastName: string): Promise<boolean> {
  try {
    logger.log('finalizing temp user');
    const name = { first_name: firstName, last_name: lastName };
    const { isInvite } = await ensureDone(
      () => finalizeTemporaryUser({ ...name, require_username: false }),
      async () => {
        const profile = await readOwnProfile();
        const hasName = profile?.first_name === firstName && profile.last_name === lastName;
        return hasName && !profile.temp && { isInvite: false };
      },
    );
    const displayName = `${firstName} ${lastName}`;
    logger.log(`finalized temp user, setting user display name to ${mask(displayName, 2)}`);
    if (!getCurrentUser()) throw new Error('Cannot finalize profile without an authenticated user');
    await updateProfile({ displayName });
    logCompletedProfileInfo(isInvite);
    return true;
  } catch (cause) {
    logger.error(new Error(`Failed to register user: ${extractCodeAndMessage(cause).message}`, { cause }));
    alert({ title: t('something_went_wrong'), message: getFailureMessage(cause) });
    return false;
  }
}
