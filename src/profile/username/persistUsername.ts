import { androidUsernamesRecaptchaEnabled } from '../../core/remoteConfig/values';
import { setUsername, setUsernameV2 } from '../../core/serverFunctions';
import { BrivetRecaptchaAction, getRecaptchaTokenUnlessAttested } from '../../session/attestation';

/** Sets the user's name for good. `context` names the asking step in analytics, `tag` in the log. */
export async function persistUsername(username: string, context: string, tag: string) {
  const recaptcha_token = androidUsernamesRecaptchaEnabled()
    ? await getRecaptchaTokenUnlessAttested(BrivetRecaptchaAction.CLAIM_USERNAME, context, tag)
    : undefined;
  return recaptcha_token ? setUsernameV2({ username, recaptcha_token }) : setUsername({ username });
}
