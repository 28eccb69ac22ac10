import { useMemo } from 'react';
import { FriendsContext } from '../../../friends/FriendsProvider';
import { useConversations } from '../../../messaging/chats/ConversationsProvider';
import { useGroups, useIsGroupsEnabled } from '../../../messaging/groups/GroupsProvider';
import { useAuthState } from '../../../session/AuthProvider';
import { countUnreadConversations } from './countUnreadConversations';

/** How many friends and groups wait to be read. */
export function useUnreadConversationsCount(): number {
  const conversations = useConversations((state) => state.conversations);
  const isGroupsEnabled = useIsGroupsEnabled();
  const groups = useGroups();
  const { authUserId } = useAuthState();
  const friends = FriendsContext.useContextSelector((value) => value?.friends);
  return useMemo(() => {
    // Nobody can open a chat with somebody who is no friend any more: it would count for ever.
    const listed = Object.values(conversations).filter(({ members }) =>
      members.some((uid) => friends?.[uid]),
    );
    return countUnreadConversations(listed, isGroupsEnabled ? groups : [], authUserId);
  }, [conversations, friends, isGroupsEnabled, groups, authUserId]);
}
