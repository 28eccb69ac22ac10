import { ensureDone } from '../../core/ensureDone';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { getCurrentUser, sendEmailVerification } from '../../native/auth';
import { hasAddress } from '../../profile/credentials/hasAddress';
import { signInWithToken } from '../../session/signInWithToken';
import { logChangedEmail } from '../../telemetry/events/account';
import { setEmailVerifiedStatus } from '../../telemetry/userProperties';
import * as contract from '../contract';

const updateEmailAddress = serverFunction('updateEmailAddress', contract.updateEmailAddress);

/** The address counts at once. The mail with which its owner proves it may fail, and can be sent again. */
export async function changeEmail(email: string) {
  await ensureDone(
    // The new sign-in ends the old one's word on the address; the user stays the same.
    (isOver) => signInWithToken(updateEmailAddress({ email }), isOver),
    () => hasAddress(email),
  );
  logChangedEmail();
  if (getCurrentUser()?.emailVerified) return;
  setEmailVerifiedStatus(false);
  sendEmailVerification().catch((cause) =>
    logger.error(new Error('Failed to send the verification mail', { cause }), 'ChangeEmailSheet'),
  );
}
