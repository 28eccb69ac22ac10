import { androidUsernamesRecaptchaEnabled } from '../../core/remoteConfig/values';
import { BrivetRecaptchaAction } from '../../session/attestation';
import { guardedFunction } from '../../session/guardedFunction';
import * as contract from '../contract';

const setUsername = guardedFunction('setUsername', contract.setUsername, {
  action: () => BrivetRecaptchaAction.CLAIM_USERNAME,
  isEnabled: androidUsernamesRecaptchaEnabled,
});

/** Sets the user's name for good. `context` names the asking step in analytics, `tag` in the log. */
export const persistUsername = (username: string, context: string, tag: string): Promise<void> =>
  setUsername({ username }, { context, tag });
