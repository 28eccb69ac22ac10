/*
 * Turns the parsed JSON of a message into a typed body, told apart by `type`. The schemas check
 * the server's fields and, where names differ, rename them in the same step, so the rest of the
 * app sees camelCase. Content without a readable record becomes "unknown" instead of an error, and
 * the two getters spare callers from knowing which kinds carry text or a moment.
 */
import { z } from 'zod';
import type { MomentOverlay } from '../../captions/display/momentOverlay';
import { readRecord } from '../../core/records';
import { DeserializedFirestoreTimestampSchema } from '../../core/timestamps';

/**
 * Nullish fields may be null or missing. Without `canonical_uid`, `user` or `date` the moment
 * fails, and with it the body that holds it.
 */
const MomentSchema = z
  .object({
    canonical_uid: z.string(),
    user: z.string(),
    date: DeserializedFirestoreTimestampSchema,
    thumbnail_url: z.string().nullish(),
    video_url: z.string().nullish(),
    /** As they were sent: who draws them checks each. */
    overlays: z.array(z.custom<MomentOverlay>()).nullish(),
    suggested_reactions: z.array(z.string()).nullish(),
    /** It is in the chat alone, and in nobody's history. */
    group_conversation_only: z.boolean().nullish(),
  })
  .transform((moment) => ({
    canonicalUid: moment.canonical_uid,
    user: moment.user,
    date: moment.date,
    thumbnailUrl: moment.thumbnail_url,
    videoUrl: moment.video_url,
    overlays: moment.overlays,
    suggestedReactions: moment.suggested_reactions,
    groupConversationOnly: moment.group_conversation_only,
  }));
/**
 * The type after the transform; `z.input` would give the server's names.
 */
export type GroupMessageMoment = z.output<typeof MomentSchema>;

/**
 * `type` picks the schema to check against. A transform has to hand `type` on, or the resulting
 * union could no longer be narrowed by it.
 */
const BodySchema = z.discriminatedUnion('type', [
  z.object({
    type: z.literal('text'),
    content: z.string().nullish(),
    intensity: z.number().nullish(),
    moment: MomentSchema.nullish(),
  }),
  z.object({ type: z.literal('moment'), moment: MomentSchema }),
  z
    .object({ type: z.literal('userAddedToGroup'), user_id: z.string(), added_by_user_id: z.string() })
    .transform(({ type, user_id, added_by_user_id }) => ({
      type,
      userId: user_id,
      addedByUserId: added_by_user_id,
    })),
  z
    .object({ type: z.literal('userRemovedFromGroup'), user_id: z.string(), removed_by_user_id: z.string() })
    .transform(({ type, user_id, removed_by_user_id }) => ({
      type,
      userId: user_id,
      removedByUserId: removed_by_user_id,
    })),
  z
    .object({
      type: z.literal('groupNameChanged'),
      old_name: z.string().nullish(),
      name: z.string().nullish(),
    })
    .transform(({ type, old_name, name }) => ({ type, oldName: old_name, name })),
  z.object({ type: z.literal('groupImageChanged') }),
]);

/** What a message says. A kind that a later version brought is "unknown". */
export type GroupMessageBody = z.output<typeof BodySchema> | { type: 'unknown' };

export function readMessageBody(content: unknown): GroupMessageBody {
  return readRecord(BodySchema, content, 'what a group message says') ?? { type: 'unknown' };
}

/**
 * An empty string can mean a text without content as well as another kind of message.
 */
export const getBodyText = (body: GroupMessageBody): string =>
  body.type === 'text' ? (body.content ?? '') : '';

/** The moment that a message brings or answers. */
export const getBodyMoment = (body: GroupMessageBody): GroupMessageMoment | null =>
  body.type === 'text' || body.type === 'moment' ? (body.moment ?? null) : null;
