/*
 * Fetches the reCAPTCHA Enterprise client for a site key and passes on the library's types.
 */
import {
  Recaptcha,
  RecaptchaAction,
  type RecaptchaClient,
} from '@google-cloud/recaptcha-enterprise-react-native';

export { RecaptchaAction, type RecaptchaClient };

export const fetchRecaptchaClient = (siteKey: string): Promise<RecaptchaClient> =>
  Recaptcha.fetchClient(siteKey);
