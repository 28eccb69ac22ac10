import { useMemo } from 'react';
import { useConversations } from '../../messaging/chats/ConversationsProvider';
import { useGroups, useIsGroupsEnabled } from '../../messaging/groups/GroupsProvider';
import { useAuthState } from '../../session/AuthProvider';
import { countUnreadConversations } from './countUnreadConversations';

/** How many friends and groups wait to be read. */
export function useUnreadConversationsCount(): number {
  const conversations = useConversations((state) => state.conversations);
  const isGroupsEnabled = useIsGroupsEnabled();
  const groups = useGroups();
  const { authUserId } = useAuthState();
  return useMemo(
    () => countUnreadConversations(conversations, isGroupsEnabled ? groups : [], authUserId),
    [conversations, isGroupsEnabled, groups, authUserId],
  );
}
