import { z } from 'zod';
import { nothing } from '../core/contract';

/** For good, with all that the user has. The session ends with it. */
export const deleteUserAccount = { payload: z.object({}), reply: nothing };

/** Gives the account another phone number, proved by the code that was sent to it. */
export const verifyEditedPhoneNumber = {
  payload: z.object({ phone: z.e164(), verification_code: z.string() }),
  /** What is wrong with the code, if anything. */
  reply: z.looseObject({ error: z.string().optional() }).transform(({ error }) => error),
};
