import { z } from 'zod';
import { nothing } from '../core/contract';

const person = z.object({ user_uid: z.string() });

export const acceptFriendRequest = { payload: person, reply: nothing };
