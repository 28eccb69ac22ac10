import type { Conversation } from '../../../messaging/chats/conversation';
import { type GroupReadState, isGroupRead } from '../../../messaging/groups/groupReadState';

export function countUnreadConversations(
  conversations: readonly Pick<Conversation, 'isRead'>[],
  groups: readonly GroupReadState[],
  userId: string | null,
): number {
  const unread = conversations.filter(({ isRead }) => !isRead);
  return unread.length + groups.filter((group) => !isGroupRead(group, userId)).length;
}
