import { logger } from '../../core/logger';
import { androidUsernamesRecaptchaEnabled } from '../../core/remoteConfig/values';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { BrivetRecaptchaAction } from '../../session/attestation';
import { guardedFunction } from '../../session/guardedFunction';
import * as contract from '../contract';
import { findBrokenRule } from './usernameRules';

const TAKEN = 401;

const validateUsername = guardedFunction('validateUsername', contract.validateUsername, {
  action: () => BrivetRecaptchaAction.VALIDATE_USERNAME,
  isEnabled: androidUsernamesRecaptchaEnabled,
});

/** What speaks against a username, in the user's language; null when it is free. */
export async function checkUsername(username: string): Promise<string | null> {
  const brokenRule = findBrokenRule(username);
  if (brokenRule) return t(brokenRule);
  try {
    await validateUsername({ username }, { context: 'validate_username', tag: 'ClaimUsernameSheet' });
    return null;
  } catch (error) {
    if (!(error instanceof ServerRefusal)) logger.error(error);
    else if (error.status === TAKEN) return t('error_username_taken');
    else if (error.text) return error.text;
    return t('something_went_wrong');
  }
}
