import { useEffect } from 'react';
import { useChatsClient, useConversations } from '../../messaging/chats/ConversationsProvider';
import { useIsLookedAt } from '../../navigation/useIsLookedAt';

/** Tells the server that the chat is read, for as long as somebody looks at it. */
export function useReadMark(conversationUid: string) {
  const chats = useChatsClient();
  const isUnread = useConversations(({ conversations }) => conversations[conversationUid]?.isRead === false);
  const isLookedAt = useIsLookedAt();
  useEffect(() => {
    if (isLookedAt && isUnread) chats.markAsRead(conversationUid);
  }, [chats, conversationUid, isLookedAt, isUnread]);
}
