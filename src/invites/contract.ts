import { z } from 'zod';
import { documentId, nothing } from '../core/contract';
import { FriendshipStatusSchema } from '../people/users';

/** Asks for one of a celebrity's places among their friends, or to be told when one is free. */
export const sendFollowRequest = { payload: z.object({ celebrity_uid: documentId }), reply: nothing };

export const deleteFollowRequest = {
  payload: z.object({ user_uid: documentId, direction: z.literal('outgoing') }),
  reply: nothing,
};

/** Answers with the bare status. */
export const getFriendshipStatus = {
  payload: z.object({ user_id: documentId }),
  reply: FriendshipStatusSchema,
};
