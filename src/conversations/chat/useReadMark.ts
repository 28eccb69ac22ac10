import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useAppState } from '../../core/useAppState';
import { useChatsClient, useConversations } from '../../messaging/chats/ConversationsProvider';

/** Tells the server that the chat is read, for as long as somebody looks at it. */
export function useReadMark(conversationUid: string) {
  const chats = useChatsClient();
  const isUnread = useConversations(({ conversations }) => conversations[conversationUid]?.isRead === false);
  const isFocused = useIsFocused();
  const isLookedAt = useAppState() === 'active' && isFocused;
  const visit = useRef<AbortController>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another chat is another visit.
  useEffect(() => {
    if (!isLookedAt) return;
    const controller = new AbortController();
    visit.current = controller;
    // What comes after the visit is unread, and a late try would say otherwise.
    return () => controller.abort();
  }, [isLookedAt, conversationUid]);

  useEffect(() => {
    if (isLookedAt && isUnread && visit.current) chats.markAsRead(conversationUid, visit.current.signal);
  }, [chats, conversationUid, isLookedAt, isUnread]);
}
