/*
 * Answers the calls of a chat between two friends: sending, marking as read, reacting, unsending
 * and reporting. Sending names a receiver and asks for friendship; the other calls name a
 * conversation and first make sure that the caller is a member. What is stored goes through
 * `conversationsIn`, and a new message also sends a push to the receiver.
 */
import * as contract from '../../src/messaging/chats/contract';
import type { Caller } from '../backend';
import { conversationsIn } from '../conversations';
import { answerUser, refuse, type ServerFunctions } from '../defineFunctions';
import { friendshipsIn } from '../friendships';
import { momentsIn } from '../moments';
import { nameOf, notify } from './notify';

const notInConversation = () => refuse(403, 'You are not in this conversation.');
const noSuchMessage = () => refuse(404, 'There is no such message.');

/** The moment that a message answers, as far as both may see it. The text counts for itself without. */
function quoteMoment(momentUid: string | null, receiver: string, caller: Caller) {
  const moments = momentsIn(caller);
  const entry = momentUid ? moments.getVisibleEntry(caller.uid, momentUid) : undefined;
  // Both must see the moment, or the receiver would get a thumbnail of something not shared with
  // them. The empty object spreads to nothing, so the message goes out as plain text.
  if (!entry || !momentUid || !moments.getVisibleEntry(receiver, momentUid)) return {};
  return { reply_moment: momentUid, thumbnail_url: entry.thumbnail_url };
}

export const conversationFunctions: ServerFunctions = {
  sendChatMessageV2: answerUser(
    contract.sendChatMessageV2,
    ({ msg, receiver_uid, moment_uid, client_token }, caller) => {
      const { uid, documents } = caller;
      const conversations = conversationsIn(documents);
      const friendships = friendshipsIn(documents);
      // Somebody who lost the answer sends it again, also when the friendship has ended by then.
      if (conversations.hasSent(uid, client_token)) return;
      // Nobody learns that they were blocked.
      if (!friendships.areFriends(uid, receiver_uid))
        return refuse(403, 'Only friends can write to each other.');
      const message = { body: msg, client_token, ...quoteMoment(moment_uid, receiver_uid, caller) };
      // Returns the conversation, whose uid lets the push lead to the right chat.
      const sent = conversations.send(uid, receiver_uid, message);
      const push = { type: 'chat-message', conversationId: sent.uid };
      // Reached only for a new message; a retry has returned above and pushes nothing.
      notify(caller, receiver_uid, push, `${nameOf(caller)}: ${msg}`);
    },
  ),

  markAsRead: answerUser(contract.markAsRead, ({ conversation_uid }, { uid, documents }) => {
    const conversations = conversationsIn(documents);
    if (!conversations.isMember(conversation_uid, uid)) return notInConversation();
    conversations.markAsRead(conversation_uid, uid);
  }),

  sendChatMessageReaction: answerUser(
    contract.sendChatMessageReaction,
    ({ conversation_id, message_id, emoji }, { uid, documents }) => {
      const conversations = conversationsIn(documents);
      // Undefined for an unknown conversation or one without a second member, which the next line
      // refuses.
      const other = conversations.membersOf(conversation_id).find((member) => member !== uid);
      if (!conversations.isMember(conversation_id, uid) || !other) return notInConversation();
      // Membership outlasts a friendship, so this has to be asked separately.
      if (!friendshipsIn(documents).areFriends(uid, other)) return refuse(403, 'Only friends can react.');
      if (!conversations.addReaction(conversation_id, message_id, uid, emoji)) return noSuchMessage();
    },
  ),

  removeChatMessageReaction: answerUser(
    contract.removeChatMessageReaction,
    ({ conversation_id, message_id }, { uid, documents }) => {
      const conversations = conversationsIn(documents);
      if (!conversations.isMember(conversation_id, uid)) return notInConversation();
      // Goes by the caller alone, since a person has one reaction to a message. It asks for no
      // friendship, so a reaction can still be taken back after the friendship has ended.
      conversations.removeReaction(conversation_id, message_id, uid);
    },
  ),

  deleteChatMessage: answerUser(
    contract.deleteChatMessage,
    ({ conversation_uid, message_uid }, { uid, documents }) => {
      const conversations = conversationsIn(documents);
      if (!conversations.isMember(conversation_uid, uid)) return notInConversation();
      // Looked up within the conversation just checked, so a message uid from some other chat
      // finds nothing.
      const message = conversations.getMessage(conversation_uid, message_uid);
      // The second try of somebody who lost the first answer.
      if (!message) return;
      // Stands after the check for a missing message, because there is no sender to compare once
      // it is gone.
      if (message.sender !== uid) return refuse(403, 'Only its author can unsend a message.');
      conversations.deleteMessage(conversation_uid, message_uid);
    },
  ),

  reportMessage: answerUser(
    contract.reportMessage,
    ({ conversation_uid, message_uid }, { uid, documents, outbox }) => {
      const conversations = conversationsIn(documents);
      if (!conversations.isMember(conversation_uid, uid)) return notInConversation();
      const message = conversations.getMessage(conversation_uid, message_uid);
      if (!message) return noSuchMessage();
      // Copies the text into the report, which thus keeps it even if the author unsends the
      // message.
      outbox.add({ kind: 'report', to: 'Brivet', text: `${uid} reports a message: ${message.body}` });
    },
  ),
};
