import { z } from 'zod';
import { dataOf, documentId, nothing } from '../core/contract';

const person = z.object({ user_uid: documentId });

/** By number also to people who are not here yet. */
export const sendFriendRequest = {
  payload: z.object({
    user_uid: documentId.optional(),
    phone: z.e164().optional(),
    /** Shows the request to its sender also while the number has no account. */
    create_ofr_for_temp_users: z.boolean().optional(),
  }),
  reply: dataOf(z.object({ user_uid: z.string().optional(), status: z.string().optional() })),
};

export const acceptFriendRequest = { payload: person, reply: nothing };

/** "incoming" declines, "outgoing" takes back. */
export const deleteFriendRequest = {
  payload: person.extend({ direction: z.enum(['incoming', 'outgoing']) }),
  reply: nothing,
};

export const removeFriend = { payload: person, reply: nothing };
export const blockFriend = { payload: person, reply: nothing };
export const unblockUser = { payload: person, reply: nothing };
export const toggleFriendHidden = { payload: person, reply: nothing };

export const FriendRecommendationsResponseSchema = z.object({
  version: z.literal('v1').default('v1'),
  recommendations: z.array(z.object({ user_uid: z.string(), mutual_friend_count: z.number() })),
});

/** Friends of friends, those with the most friends in common first. */
export const getFriendRecommendations = {
  payload: z.object({ dismissed_user_ids: z.array(z.string()).default([]), version: z.literal('v1') }),
  reply: dataOf(FriendRecommendationsResponseSchema),
};
