import { z } from 'zod';
import { documentId, nothing } from '../core/contract';

const person = z.object({ user_uid: documentId });

export const acceptFriendRequest = { payload: person, reply: nothing };
