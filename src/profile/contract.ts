import { z } from 'zod';
import { nothing } from '../core/contract';

const username = z.object({ username: z.string() });

/** Refused with 401 when somebody has the name, with 601 when nobody may. */
export const validateUsername = { payload: username, reply: nothing };
export const setUsername = { payload: username, reply: nothing };
