import { z } from 'zod';
import { dataOf, documentId } from '../core/contract';
import { listOf } from '../core/records';
import { AnyUserSchema } from './users';

export const fetchUserV2 = { payload: z.object({ user_uid: documentId }), reply: dataOf(AnyUserSchema) };

/** Leaves out whom the server doesn't know. */
export const fetchUsers = {
  payload: z.object({ user_uids: z.array(documentId).max(20) }),
  reply: dataOf(listOf(AnyUserSchema, 'fetchUsers')),
};

/** Which numbers of an address book the server knows. */
export const suggestFriends = {
  payload: z.object({ contacts: z.array(z.string()).max(10_000) }),
  reply: dataOf(listOf(z.object({ phone: z.string(), count: z.number().nullish() }), 'suggestFriends')),
};

/** Only a full username finds somebody. */
export const getUserByUsername = {
  payload: z.object({ username: z.string() }),
  reply: dataOf(AnyUserSchema),
};
