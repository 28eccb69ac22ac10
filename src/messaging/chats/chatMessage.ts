import { z } from 'zod';
import { listOf, readRecord } from '../../core/records';
import { type QueryDocumentSnapshot, Timestamp } from '../../native/documents';

export interface ChatReaction {
  sender: string;
  emoji: string;
  /** In milliseconds, as all times of a message. */
  createdAt: number;
}

export interface ChatMessage {
  /** Missing until the server has the message. */
  uid?: string;
  /** What the sender's phone knows the message by before it has a uid. */
  clientToken?: string;
  body: string;
  sender: string;
  createdAt: number;
  /** The moment that it replies to. */
  replyMoment?: string;
  thumbnailUrl?: string;
  deletedMoment?: boolean;
  /** One of each person at most. */
  reactions: readonly ChatReaction[];
}

export const millis = z.instanceof(Timestamp).transform((time) => time.toMillis());

const absentWhenNull = <Schema extends z.ZodType>(schema: Schema) =>
  schema.nullish().transform((value) => value ?? undefined);

export const ReactionSchema = z
  .object({ sender: z.string(), emoji: z.string(), created_at: millis })
  .transform(({ sender, emoji, created_at }): ChatReaction => ({ sender, emoji, createdAt: created_at }));

const MessageSchema = z.object({
  body: z.string(),
  sender: z.string(),
  created_at: millis,
  client_token: absentWhenNull(z.string()),
  reply_moment: absentWhenNull(z.string()),
  thumbnail_url: absentWhenNull(z.string()),
  deleted_moment: absentWhenNull(z.boolean()),
  reactions: listOf(ReactionSchema, 'a reaction to a message').nullish(),
});

/** Undefined, and a line in the log, for a document that is no message. */
export function toMessage(document: QueryDocumentSnapshot): ChatMessage | undefined {
  const record = readRecord(MessageSchema, document.data(), 'a message');
  return (
    record && {
      uid: document.id,
      clientToken: record.client_token,
      body: record.body,
      sender: record.sender,
      createdAt: record.created_at,
      replyMoment: record.reply_moment,
      thumbnailUrl: record.thumbnail_url,
      deletedMoment: record.deleted_moment,
      reactions: record.reactions ?? [],
    }
  );
}
