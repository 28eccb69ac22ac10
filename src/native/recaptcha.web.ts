/**
 * Answers reCAPTCHA actions locally, without a request: whatever the site key, the token is made
 * from the action's name, so `signup` gives `local-signup`.
 */
export class RecaptchaAction {
  constructor(readonly action: string) {}
  static SIGNUP = () => new RecaptchaAction('signup');
  static custom = (action: string) => new RecaptchaAction(action);
}

export type RecaptchaClient = { execute(action: RecaptchaAction, timeout?: number): Promise<string> };

export const fetchRecaptchaClient = async (_siteKey: string): Promise<RecaptchaClient> => ({
  execute: async ({ action }) => `local-${action}`,
});
