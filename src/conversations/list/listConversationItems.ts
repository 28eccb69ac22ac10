import type { Conversation } from '../../messaging/chats/conversation';
import type { Group } from '../../messaging/groups/group';
import { getGroupActivityTimestamp } from '../../messaging/groups/groupReadState';

export type ConversationListItem =
  | { type: 'conversation'; key: string; conversation: Conversation }
  | { type: 'group'; key: string; group: Group }
  | { type: 'friend'; key: string; friendUid: string };

interface Sources {
  conversations: Readonly<Record<string, Conversation>>;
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
  const chats = Object.values(conversations);
  const active = [
    ...chats.map((conversation) => {
      const { uid, latestMessage } = conversation;
      const item = { type: 'conversation' as const, key: `conversation-${uid}`, conversation };
      return { id: uid, time: latestMessage.createdAt, item };
    }),
    ...groups.map((group) => {
      const item = { type: 'group' as const, key: `group-${group.id}`, group };
      return { id: group.id, time: getGroupActivityTimestamp(group), item };
    }),
  ].sort((a, b) => b.time - a.time || a.id.localeCompare(b.id));

  const written = new Set(chats.flatMap(({ members }) => members));
  const unwritten = friendUids
    .filter((uid) => !written.has(uid))
    .map((friendUid) => ({ type: 'friend' as const, key: `friend-${friendUid}`, friendUid }));
  return [...active.map(({ item }) => item), ...unwritten];
}
