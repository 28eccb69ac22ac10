import type { z } from 'zod';
import type { Contract } from '../core/contract';
import { serverFunction } from '../core/serverFunction';
import type { RecaptchaAction } from '../native/recaptcha';
import { getRecaptchaTokenUnlessAttested } from './attestation';

interface Guard {
  action: () => RecaptchaAction;
  isEnabled: () => boolean;
}

/** Who asks: `context` names the step in analytics, `tag` in the log. */
interface Asker {
  context: string;
  tag: string;
  /** The call takes an anti-bot token along. */
  onToken?: () => void;
}

/**
 * A server function with a newer version, `nameV2`, that takes an anti-bot token: that one when there is a token,
 * else the older one.
 *
 *     const setUsername = guardedFunction('setUsername', contract.setUsername, {
 *       action: () => BrivetRecaptchaAction.CLAIM_USERNAME,
 *       isEnabled: androidUsernamesRecaptchaEnabled,
 *     });
 */
export function guardedFunction<Named extends Contract>(name: string, contract: Named, guard: Guard) {
  const older = serverFunction(name, contract);
  const newer = serverFunction(`${name}V2`, contract);
  return async (payload: z.input<Named['payload']>, { context, tag, onToken }: Asker) => {
    const recaptcha_token = guard.isEnabled()
      ? await getRecaptchaTokenUnlessAttested(guard.action(), context, tag)
      : undefined;
    if (recaptcha_token) onToken?.();
    return recaptcha_token ? newer({ ...payload, recaptcha_token }) : older(payload);
  };
}
