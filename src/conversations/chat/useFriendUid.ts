import { useConversations } from '../../messaging/chats/ConversationsProvider';
import { useAuthState } from '../../session/AuthProvider';

/** With whom the user has a conversation; undefined until it is known. */
export function useFriendUid(conversationUid: string) {
  const { authUserId } = useAuthState();
  return useConversations(({ conversations }) =>
    conversations[conversationUid]?.members.find((member) => member !== authUserId),
  );
}
