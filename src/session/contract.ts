import { z } from 'zod';
import { nothing } from '../core/contract';

/** Asks for a code by SMS: to sign in or up, or to take this number into the account. */
export const sendVerificationCode = {
  payload: z.object({
    phone: z.e164(),
    operation: z.enum(['hybrid', 'create_account', 'sign_in', 'change_number']),
    device_model: z.string().optional(),
    use_password_if_available: z.boolean().default(false),
  }),
  /** With "firebase" the phone itself has to send for the code. */
  reply: z.object({ method: z.string().default('sms') }).transform(({ method }) => method),
};

/** Null takes the phone off the list. */
export const setNotificationToken = {
  payload: z.object({ notification_token: z.string().nullable(), installation_id: z.string() }),
  reply: nothing,
};

export const setClientData = {
  payload: z.object({
    time_zone: z.string().optional(),
    experiments: z.record(z.string(), z.boolean()).optional(),
  }),
  reply: nothing,
};
