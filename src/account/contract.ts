import { z } from 'zod';
import { dataOf, nothing } from '../core/contract';

const NotificationPreferenceSchema = z.enum([
  'new_moments',
  'memory_moments',
  'quorvale_prompt',
  'new_quorvale_posts',
  'daily_reminder',
  'live_activities',
]);
/** A kind of notification that people can switch off. */
export type NotificationPreference = z.output<typeof NotificationPreferenceSchema>;

export const setUserPreferences = {
  payload: z.object({
    preferences: z.array(
      z.object({
        type: z.templateLiteral(['notification_preferences.', NotificationPreferenceSchema]),
        value: z.boolean(),
      }),
    ),
  }),
  reply: nothing,
};

export const sendSupportMessage = {
  payload: z.object({
    /** Where the answer goes. */
    email: z.string(),
    body: z.string().min(1),
    app_build: z.string(),
    app_version: z.string(),
    beta_tester: z.boolean(),
    tags: z.array(z.string()),
    debug_info: z.record(z.string(), z.unknown()).optional(),
  }),
  reply: nothing,
};

/** The first request has the archive made and mailed; once it is ready, the next one gives its address. */
export const requestUserDataExport = {
  payload: z.object({ email: z.string(), recaptcha_token: z.string().optional() }),
  reply: dataOf(
    z.discriminatedUnion('status', [
      z.object({ status: z.literal('pending') }),
      z.object({ status: z.literal('completed'), file_url: z.url() }),
    ]),
  ),
};

/** Refused with 601 when another account has the address. The token is a sign-in with the new one. */
export const updateEmailAddress = {
  payload: z.object({ email: z.string().trim().pipe(z.email()) }),
  reply: z.object({ token: z.string().min(1) }),
};

/** For good, with all that the user has. The session ends with it. */
export const deleteUserAccount = { payload: z.object({}), reply: nothing };

/** Gives the account another phone number, proved by the code that was sent to it. */
export const verifyEditedPhoneNumber = {
  payload: z.object({ phone: z.e164(), verification_code: z.string() }),
  /** What is wrong with the code, if anything. */
  reply: z.looseObject({ error: z.string().optional() }).transform(({ error }) => error),
};
