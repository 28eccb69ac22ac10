import { z } from 'zod';
import { nothing } from '../core/contract';
import { decodeMddToBirthday } from './birthday/birthdayMonthDay';

const username = z.object({ username: z.string() });

/** Refused with 401 when somebody has the name, with 601 when nobody may. */
export const validateUsername = { payload: username, reply: nothing };
export const setUsername = { payload: username, reply: nothing };

const name = z.string().trim().min(1);

/** What is left out stays as it is. */
export const changeProfileInfo = {
  payload: z.object({
    first_name: name.optional(),
    last_name: name.optional(),
    birthday: z.object({ encoded_mdd: z.int().refine(decodeMddToBirthday, 'This is no day.') }).optional(),
    profile_picture_url: z.url().nullish(),
    username_discoverability_disabled: z.boolean().optional(),
    targeted_ads_opt_out: z.boolean().optional(),
  }),
  /** A change that the server didn't make fails, whatever the status. */
  reply: z.object({ success: z.literal(true).optional() }).transform((): void => undefined),
};
