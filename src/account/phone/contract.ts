import { z } from 'zod';

/** Gives the account a number, proved by the code that was sent to it. */
export const verifyEditedPhoneNumber = {
  payload: z.object({ phone: z.e164(), verification_code: z.string() }),
  /** What is wrong with the code, if anything. */
  reply: z.looseObject({ error: z.string().optional() }).transform(({ error }) => error),
};
