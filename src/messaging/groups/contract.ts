import { z } from 'zod';
import { dataOf, nothing, oneEmoji } from '../../core/contract';
import { listOf } from '../../core/records';

// All times are milliseconds. Every change of a group's chat has a later time than all changes before it.

const WireReactionSchema = z.object({ user_id: z.string(), emoji: z.string(), created_at: z.number() });

export const WireMessageSchema = z.object({
  id: z.string(),
  /** Under which its sender wrote it. */
  client_token: z.string().nullish(),
  user_id: z.string(),
  created_at: z.number(),
  /** The last change, also of its reactions: this copy holds all changes up to then. */
  updated_at: z.number().nullish(),
  /** Read when it is shown, since new kinds come with new versions. */
  content: z.unknown(),
  reactions: listOf(WireReactionSchema, 'reactions to a group message').nullish(),
});
export type WireMessage = z.output<typeof WireMessageSchema>;

export const WireGroupSchema = z.object({
  id: z.string(),
  name: z.string().nullish(),
  image_url: z.string().nullish(),
  muted: z.boolean().nullish(),
  last_read_at: z.number().nullish(),
  last_updated_at: z.number(),
  latest_message: WireMessageSchema.nullish().catch(null),
  users: z.array(z.object({ user_id: z.string(), joined_at: z.number() })),
});
export type WireGroup = z.output<typeof WireGroupSchema>;

/** One change of a chat, as the socket and `getGroupChatsUpdates` tell it. */
export const WireUpdateSchema = z.object({
  group_id: z.string(),
  update: z.discriminatedUnion('type', [
    z.object({ type: z.literal('messageSent'), message: WireMessageSchema }),
    z.object({ type: z.literal('messageDeleted'), message_id: z.string(), deleted_at: z.number() }),
    z.object({
      type: z.literal('reactionAdded'),
      message_id: z.string(),
      user_id: z.string(),
      emoji: z.string(),
      created_at: z.number(),
    }),
    z.object({
      type: z.literal('reactionRemoved'),
      message_id: z.string(),
      user_id: z.string(),
      deleted_at: z.number(),
    }),
  ]),
});
export type WireUpdate = z.output<typeof WireUpdateSchema>;

/** That somebody has deleted their account changes nothing in a chat. */
export const WireNewsSchema = z.union([
  WireUpdateSchema,
  z.object({ update: z.object({ type: z.literal('userDeleted') }) }).transform(() => undefined),
]);

export const getGroupsState = {
  payload: z.object({
    current_group_ids: z.array(z.string()).optional(),
    last_fetched_at: z.number().optional(),
  }),
  reply: dataOf(
    z.object({
      groups: listOf(WireGroupSchema, 'groups').nullish(),
      removed_group_ids: z.array(z.string()).nullish(),
    }),
  ),
};

export const getGroupChatsUpdates = {
  payload: z.object({
    groups: z.array(z.object({ group_id: z.string(), last_fetched_at: z.number() })),
  }),
  reply: dataOf(
    z.object({
      /** Thousands after a holiday: they are read in portions, so that the screen goes on moving. */
      updates: z.array(z.custom<WireUpdate>()).nullish(),
      /** Groups that changed so much that their newest page has to be fetched instead. */
      refetches: z.array(z.object({ group_id: z.string() })).nullish(),
    }),
  ),
};

export const getGroupMessages = {
  payload: z.object({
    group_id: z.string(),
    before_timestamp: z.number().optional(),
    limit: z.int().positive().max(100).default(40),
    /** What the phone has of this part of the chat. */
    client_cache_options: z
      .object({ current_messages: z.array(z.object({ id: z.string(), created_at: z.number() })) })
      .optional(),
  }),
  reply: dataOf(
    z.object({
      messages: listOf(WireMessageSchema, 'group messages').nullish(),
      /** Of those that the phone has, the ones that no longer exist. */
      removed_message_ids: z.array(z.string()).nullish(),
      /** Where the next older page begins; null when there is none. */
      before_timestamp: z.number().nullish(),
    }),
  ),
};

const groupReply = dataOf(z.object({ group: WireGroupSchema }));
const group = { group_id: z.string() };
const message = { message_id: z.string() };
const text = z.string().trim().min(1).max(10_000);

/** `recaptcha_token` comes from devices that can't be attested. */
const attested = { recaptcha_token: z.string().optional() };

export const createGroup = {
  payload: z.object({
    ...attested,
    name: z.string().nullable(),
    image_url: z.string().nullable(),
    /** All members but the caller. */
    users: z.array(z.string()).min(1),
    initial_message: z.object({
      content: text,
      client_token: z.string().nullable(),
      intensity: z.number().nullable(),
    }),
  }),
  reply: groupReply,
};

export const updateGroup = {
  payload: z.object({
    ...group,
    name: z.string().nullable().optional(),
    image_url: z.string().nullable().optional(),
  }),
  reply: groupReply,
};

const op = <Type extends string, Shape extends z.ZodRawShape>(type: Type, shape: Shape) =>
  z.object({ type: z.literal(type), ...group, ...shape });

export const groupChatOp = {
  payload: z.discriminatedUnion('type', [
    op('sendMessage', {
      message: text,
      /** The same text sent again under it stays one message. */
      client_token: z.string().optional(),
      intensity: z.number().nullable(),
      /** The moment that it answers. */
      moment_id: z.string().optional(),
    }),
    op('markAsRead', { timestamp: z.number() }),
    op('deleteMessage', message),
    op('reportMessage', message),
    op('addReaction', { ...message, emoji: oneEmoji }),
    op('removeReaction', message),
    op('toggleMute', { muted: z.boolean() }),
  ]),
  reply: nothing,
};

export const groupUserOp = {
  payload: z.discriminatedUnion('type', [
    op('addUser', { ...attested, user_id: z.string() }),
    op('removeUser', {
      ...attested,
      user_id: z.string(),
      /** By the caller's phone. */
      timestamp: z.number(),
      /** Somebody who leaves wants none of its messages any more. */
      fully_remove_self: z.boolean().optional(),
    }),
  ]),
  reply: nothing,
};
