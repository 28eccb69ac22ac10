import { ensureDone } from '../../core/ensureDone';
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
  const hasNumber = async () => (await readOwnProfile())?.phone === proof.phone;
  try {
    const { fault } = await ensureDone(
      () => check(proof),
      async () => (await hasNumber()) && { fault: undefined },
    );
    if (fault === undefined) return;
    logger.error(
      new Error(`Failed to verify changed phone number for ${mask(proof.phone)}: ${fault}`),
      'ChangePhoneNumberSheet',
    );
    throw new PhoneVerificationError(
      t('couldnt_verify_number'),
      t('make_sure_you_entered_the_verification_code_correctly'),
    );
  } catch (failure) {
    // An earlier try can have changed it unheard, and the same code can't be checked again.
    if (!(await hasNumber().catch(() => false))) throw failure;
  }
}

async function check({ phone, code, verificationId }: Proof): Promise<{ fault?: unknown }> {
  // A sign-in with the new number would prove it as well, but end in another, empty account.
  if (verificationId !== undefined) {
    await updatePhoneNumber(verificationId, code);
    return {};
  }
  try {
    return { fault: await verifyEditedPhoneNumber({ phone, verification_code: code }) };
  } catch (refusal) {
    if (refusal instanceof ServerRefusal) return { fault: refusal.body.error ?? refusal.status };
    throw refusal;
  }
}
