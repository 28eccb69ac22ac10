import { logger } from '../../core/logger';
import { androidUsernamesRecaptchaEnabled } from '../../core/remoteConfig/values';
import { validateUsername, validateUsernameV2 } from '../../core/serverFunctions';
import { t } from '../../i18n/t';
import { BrivetRecaptchaAction, getRecaptchaTokenUnlessAttested } from '../../session/attestation';
import { findBrokenRule } from './usernameRules';

const TAKEN = 401;

/** What speaks against a username, in the user's language; null when it is free. */
export async function checkUsername(username: string): Promise<string | null> {
  const brokenRule = findBrokenRule(username);
  if (brokenRule) return t(brokenRule);
  try {
    const { data: body } = await askServer(username);
    if (body.status === 200) return null;
    if (body.status === TAKEN) return t('error_username_taken');
    return body.errors?.[0] ?? t('something_went_wrong');
  } catch (error) {
    logger.error(error);
    return t('something_went_wrong');
  }
}

async function askServer(username: string) {
  const recaptcha_token = androidUsernamesRecaptchaEnabled()
    ? await getRecaptchaTokenUnlessAttested(
        BrivetRecaptchaAction.VALIDATE_USERNAME,
        'validate_username',
        'ClaimUsernameSheet',
      )
    : undefined;
  return recaptcha_token ? validateUsernameV2({ username, recaptcha_token }) : validateUsername({ username });
}
