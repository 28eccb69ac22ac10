import type { Conversation } from '../../messaging/chats/ConversationsProvider';
import { type GroupReadState, isGroupRead } from '../../messaging/groups/groupReadState';

export function countUnreadConversations(
  conversations: Readonly<Record<string, Conversation>>,
  groups: readonly GroupReadState[],
  userId: string | null,
): number {
  // A chat without the mark is one that the server hasn't spoken about yet.
  const unread = Object.values(conversations).filter(({ isRead }) => isRead === false);
  return unread.length + groups.filter((group) => !isGroupRead(group, userId)).length;
}
