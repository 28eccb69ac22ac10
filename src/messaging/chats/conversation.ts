import { z } from 'zod';
import { readRecord } from '../../core/records';
import type { DocumentData } from '../../native/documents';
import { type ChatReaction, millis, ReactionSchema } from './chatMessage';

interface LatestMessage {
  /** Empty when every message has been unsent. */
  body: string;
  sender: string;
  createdAt: number;
  /** What was last said about it. */
  reaction?: ChatReaction;
}

/** What two people have written to each other, as the list of chats knows it. */
export interface Conversation {
  uid: string;
  members: readonly string[];
  isRead: boolean;
  latestMessage: LatestMessage;
}

const ConversationSchema = z.object({
  uid: z.string(),
  members: z.array(z.string()),
  is_read: z.boolean().catch(true),
  latest_message: z.object({
    body: z.string(),
    sender: z.string(),
    created_at: millis,
    latest_reaction: ReactionSchema.nullish(),
  }),
});

/** Undefined, and a line in the log, for a document that is no conversation. */
export function readConversation(document: DocumentData): Conversation | undefined {
  const record = readRecord(ConversationSchema, document, 'a conversation');
  if (!record) return undefined;
  const { uid, members, is_read, latest_message } = record;
  const { body, sender, created_at, latest_reaction } = latest_message;
  const latestMessage = { body, sender, createdAt: created_at, reaction: latest_reaction ?? undefined };
  return { uid, members, isRead: is_read, latestMessage };
}

/** When somebody last wrote or reacted. */
export const getActivityTime = ({ latestMessage: { createdAt, reaction } }: Conversation) =>
  Math.max(createdAt, reaction?.createdAt ?? 0);

export const findConversationWith = (
  conversations: Readonly<Record<string, Conversation>>,
  friendUid: string,
) => Object.values(conversations).find(({ members }) => members.includes(friendUid));
