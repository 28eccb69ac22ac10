import { z } from 'zod';
import { nothing } from '../core/contract';

/** For good, with all that the user has. The session ends with it. */
export const deleteUserAccount = { payload: z.object({}), reply: nothing };
