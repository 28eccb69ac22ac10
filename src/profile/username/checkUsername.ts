/*
 * Finds out whether a username can be had, first by the rules on the phone and then by asking the
 * server. A failed call becomes a message in the result instead of an exception, so callers can
 * pass the result straight on to the reducer.
 */
import { isRefusal } from '../../core/ensureDone';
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

export interface UsernameCheck {
  /** What speaks against the username, in the user's language; null when it is free. */
  error: string | null;
  /** With an error: the server didn't say so, and can be asked again. */
  isUnanswered?: boolean;
}

export async function checkUsername(username: string): Promise<UsernameCheck> {
  const brokenRule = findBrokenRule(username);
  // A name such as "ab" ends here and costs no call.
  if (brokenRule) return { error: t(brokenRule) };
  try {
    await validateUsername({ username }, { context: 'validate_username', tag: 'ClaimUsernameSheet' });
    return { error: null };
  } catch (error) {
    // Only failures that aren't a ServerRefusal are logged. A refusal with neither the taken
    // status nor a text of its own falls through to the general message.
    if (!(error instanceof ServerRefusal)) logger.error(error);
    else if (error.status === TAKEN) return { error: t('error_username_taken') };
    else if (error.text) return { error: error.text };
    return { error: t('something_went_wrong'), isUnanswered: !isRefusal(error) };
  }
}
