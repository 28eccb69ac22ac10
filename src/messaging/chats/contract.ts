import { z } from 'zod';
import { documentId, nothing, oneEmoji } from '../../core/contract';

const message = z.object({ conversation_uid: documentId, message_uid: documentId });
const reaction = z.object({ conversation_id: documentId, message_id: documentId, emoji: oneEmoji });

/** The first message to somebody begins their conversation. */
export const sendChatMessageV2 = {
  payload: z.object({
    msg: z.string().refine((text) => text.trim() !== '', 'There is nothing to send.'),
    receiver_uid: documentId,
    /** The moment that it answers. */
    moment_uid: documentId.nullable(),
    /** By which the server knows a message that it already has. */
    client_token: z.string().min(1),
  }),
  reply: nothing,
};

export const markAsRead = { payload: z.object({ conversation_uid: documentId }), reply: nothing };

/** Takes the place of the caller's former reaction. */
export const sendChatMessageReaction = { payload: reaction, reply: nothing };
export const removeChatMessageReaction = { payload: reaction, reply: nothing };

export const deleteChatMessage = { payload: message, reply: nothing };
export const reportMessage = { payload: message, reply: nothing };
