import type { WireGroup } from './contract';
import { type GroupMessageBody, readMessageBody } from './messageBody';
import type { StoredGroup } from './storage/createGroupsStorage';
import { activeReactions, type StoredMessage } from './storage/mergeRules';

/** One per person. */
export interface GroupReaction {
  userId: string;
  emoji: string;
  createdAt: number;
  /** The user's own, which the server has not given a time yet: it is the newest. */
  isPending?: boolean;
}

export interface GroupMessage {
  /** Of one's own message it changes when the server has it; `clientToken` stays. */
  id: string;
  clientToken: string | null;
  groupId: string;
  senderId: string;
  /** By the server's clock; of a pending message by the phone's. */
  sentAt: number;
  status: 'pending' | 'sent';
  body: GroupMessageBody;
  reactions: readonly GroupReaction[];
}

export interface Group {
  id: string;
  /** Null for a group that is called after its members. */
  name: string | null;
  imageUrl: string | null;
  muted: boolean;
  /** Without the user, who has left it, it can only be read. */
  users: readonly { userId: string; joinedAt: number }[];
  lastReadAt: number | null;
  lastUpdatedAt: number;
  latestMessage: GroupMessage | null;
}

export const readMessage = (message: StoredMessage): GroupMessage => ({
  id: message.id,
  clientToken: message.clientToken,
  groupId: message.groupId,
  senderId: message.senderId,
  sentAt: message.sentAt,
  status: 'sent',
  body: readMessageBody(JSON.parse(message.bodyJson)),
  reactions: activeReactions(message.reactions),
});

export const readGroup = ({ record, lastReadAt, latestMessage }: StoredGroup): Group => ({
  id: record.id,
  name: record.name ?? null,
  imageUrl: record.image_url ?? null,
  muted: record.muted ?? false,
  users: record.users.map(({ user_id, joined_at }: WireGroup['users'][number]) => {
    return { userId: user_id, joinedAt: joined_at };
  }),
  lastReadAt: lastReadAt || null,
  lastUpdatedAt: record.last_updated_at,
  latestMessage: latestMessage && readMessage(latestMessage),
});
