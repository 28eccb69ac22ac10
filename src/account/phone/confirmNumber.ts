import { logger } from '../../core/logger';
import { ServerRefusal, serverFunction } from '../../core/serverFunction';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import { updatePhoneNumber } from '../../native/auth';
import { PhoneVerificationError } from '../../profile/credentials/signInErrors';
import { readOwnProfile } from '../../session/readOwnProfile';
import * as contract from '../contract';

const verifyEditedPhoneNumber = serverFunction('verifyEditedPhoneNumber', contract.verifyEditedPhoneNumber);

interface Proof {
  phone: string;
  code: string;
  /** From `requestCode`. */
  verificationId: string | null | undefined;
}

/** Gives the signed-in user the number that the code proves to be theirs. */
export async function confirmNumber(proof: Proof): Promise<void> {
  try {
    await check(proof);
  } catch (failure) {
    // The answer can get lost after the change, and the same code can't be checked again.
    const profile = await readOwnProfile().catch(() => undefined);
    if (profile?.phone !== proof.phone) throw failure;
  }
}

async function check({ phone, code, verificationId }: Proof): Promise<void> {
  // A sign-in with the new number would prove it as well, but end in another, empty account.
  if (verificationId !== undefined) return updatePhoneNumber(verificationId, code);

  const fault = await findFault(phone, code);
  if (fault === undefined) return;
  logger.error(
    new Error(`Failed to verify changed phone number for ${mask(phone)}: ${fault}`),
    'ChangePhoneNumberSheet',
  );
  throw new PhoneVerificationError(
    t('couldnt_verify_number'),
    t('make_sure_you_entered_the_verification_code_correctly'),
  );
}

async function findFault(phone: string, code: string) {
  try {
    return await verifyEditedPhoneNumber({ phone, verification_code: code });
  } catch (refusal) {
    if (refusal instanceof ServerRefusal) return refusal.body.error ?? refusal.status;
    throw refusal;
  }
}
