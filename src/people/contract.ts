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
