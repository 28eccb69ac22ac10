import type { Conversation } from '../../messaging/chats/conversation';
import type { Group } from '../../messaging/groups/group';
import { getGroupActivityTimestamp } from '../../messaging/groups/groupReadState';

export type ConversationListItem =
  | { type: 'conversation'; id: string; conversation: Conversation }
  | { type: 'group'; id: string; group: Group }
  | { type: 'friend'; id: string };

interface Sources {
  /** Those with who is a friend still. */
  conversations: readonly Conversation[];
  groups: readonly Group[];
  /** Those whom the user hasn't hidden. */
  friendUids: readonly string[];
}

/** Chats and groups by when something last happened in them, then the friends who have yet to be written to. */
export function listConversationItems({
  conversations,
  groups,
  friendUids,
}: Sources): ConversationListItem[] {
  const active = [
    ...conversations.map((conversation) => {
      const item = { type: 'conversation' as const, id: conversation.uid, conversation };
      return { time: conversation.latestMessage.createdAt, item };
    }),
    ...groups.map((group) => {
      const item = { type: 'group' as const, id: group.id, group };
      return { time: getGroupActivityTimestamp(group), item };
    }),
  ].sort((a, b) => b.time - a.time || a.item.id.localeCompare(b.item.id));

  const written = new Set(conversations.flatMap(({ members }) => members));
  const unwritten = friendUids
    .filter((uid) => !written.has(uid))
    .map((id) => ({ type: 'friend' as const, id }));
  return [...active.map(({ item }) => item), ...unwritten];
}
