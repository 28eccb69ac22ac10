/*
 * Merges texts that are still unsent with the stored messages into one list, newest first. Stored
 * messages lose those the user has deleted and take on the user's pending reactions, and each row
 * then gets its key, side and waiting mark. Before a conversation exists, the unsent texts to that
 * friend are all there is.
 */
import { useMemo } from 'react';
import { useConversations } from '../../messaging/chats/ConversationsProvider';
import { withReaction } from '../../messaging/chats/chatHistory';
import type { ChatMessage } from '../../messaging/chats/chatMessage';
import { type ChatRow, listChatRows } from '../../messaging/chats/listChatRows';
import { useAuthState } from '../../session/AuthProvider';

/**
 * One shared array, since a new one from each selector call would look like a change and make the
 * rows be built again.
 */
const nothing: readonly ChatMessage[] = [];

export interface Row extends ChatRow {
  /** Stays while a message on its way becomes the server's. */
  key: string;
  isSelf: boolean;
  isWaiting: boolean;
}

/** What the chat shows, newest first: the server's messages, with all that the user has just done to them. */
export function useChatRows(conversationUid: string, friendUid: string | undefined): Row[] {
  const { authUserId } = useAuthState();
  const known = useConversations(({ histories }) => histories[conversationUid]?.messages ?? nothing);
  const unsentTexts = useConversations((state) => state.unsentTexts);
  const deletedUids = useConversations((state) => state.deletedMessageUids);
  const wishes = useConversations((state) => state.wishes);

  return useMemo(() => {
    if (!authUserId) return [];
    // A text can be stored and still be among the unsent ones for a while. The common token leaves
    // out the unsent copy, so it is not shown twice.
    const knownTokens = new Set(known.map(({ clientToken }) => clientToken));
    const waiting = unsentTexts
      .filter(({ chat, isRefused, clientToken }) => {
        return chat.id === friendUid && !isRefused && !knownTokens.has(clientToken);
      })
      .map(({ clientToken, text, writtenAt }): ChatMessage => {
        return { clientToken, body: text, sender: authUserId, createdAt: writtenAt, reactions: [] };
      })
      .reverse();
    // A message without a uid cannot be looked up among the deleted ones or the wishes, and passes
    // unchanged.
    const stored = known
      .filter(({ uid }) => !uid || !deletedUids.has(uid))
      .map((message) => {
        const wish = message.uid && wishes[message.uid];
        return wish ? withReaction(message, authUserId, wish) : message;
      });
    // The index tells waiting rows from stored ones, which relies on one row for each message in
    // the given order. With two waiting texts, rows 0 and 1 wait and row 2 is the first stored
    // one.
    return listChatRows([...waiting, ...stored]).map((row, index) => {
      const { uid, clientToken, sender } = row.message;
      const isSelf = sender === authUserId;
      // Only the user's own token is sure to be like no other.
      const key = (isSelf && clientToken) || uid || '';
      return { ...row, key, isSelf, isWaiting: index < waiting.length };
    });
  }, [authUserId, friendUid, known, unsentTexts, deletedUids, wishes]);
}
