import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppState } from '../../core/useAppState';
import { useChatsClient, useConversations } from '../../messaging/chats/ConversationsProvider';

/** Tells the server that the chat is read, for as long as somebody looks at it. */
export function useReadMark(conversationUid: string) {
  const chats = useChatsClient();
  const isUnread = useConversations(({ conversations }) => conversations[conversationUid]?.isRead === false);
  const isFocused = useIsFocused();
  const isLookedAt = useAppState() === 'active' && isFocused;
  useEffect(() => {
    if (isLookedAt && isUnread) chats.markAsRead(conversationUid);
  }, [chats, conversationUid, isLookedAt, isUnread]);
}
