import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { dataOf, documentId, nothing, oneEmoji, wireTimestamp } from '../core/contract';
import { listOf } from '../core/records';

/** In milliseconds since 1970. */
const time = wireTimestamp.transform(({ _seconds, _nanoseconds }) => _seconds * 1000 + _nanoseconds / 1e6);

const QuorvaleReactionSchema = z
  .object({
    uid: z.string(),
    user: z.string(),
    reaction: z.string(),
    /** How far the emoji leans, in radians. */
    rotation: z.number(),
    post_item_uid: z.string(),
    created_at: time,
  })
  .transform((reaction) => camelcaseKeys(reaction));
export type QuorvaleReaction = z.output<typeof QuorvaleReactionSchema>;

const QuorvalePostItemSchema = z
  .object({
    uid: z.string(),
    main_url: z.string(),
    thumbnail_url: z.string(),
    /** When the photo was taken. */
    creation_date: time,
    reactions: listOf(QuorvaleReactionSchema, 'reactions to a photo of the week'),
  })
  .transform((item) => camelcaseKeys(item));

const QuorvaleCommentSchema = z
  .object({
    uid: z.string(),
    user: z.string(),
    body: z.string(),
    /** The photo under which it was written. */
    post_item_uid: z.string(),
    created_at: time,
    /** Who likes it. */
    likes: z.array(z.string()),
    /** Whom it answers. */
    reply_user_uid: z.string().nullish(),
  })
  .transform((comment) => camelcaseKeys(comment));
export type QuorvaleComment = z.output<typeof QuorvaleCommentSchema>;

const QuorvalePostSchema = z
  .object({
    uid: z.string(),
    user: z.string(),
    created_at: time,
    items: listOf(QuorvalePostItemSchema, 'photos of the week'),
    comments: listOf(QuorvaleCommentSchema, 'comments on the photos of the week'),
  })
  .transform((post) => camelcaseKeys(post));
export type QuorvalePost = z.output<typeof QuorvalePostSchema>;

export const QuorvalePostsResponseSchema = z.object({
  posts: listOf(QuorvalePostSchema, 'posts of the week'),
});

const week = { year: z.int().min(2024).max(2099), week_of_year: z.int().min(1).max(53) };

/** The caller's own post of an ISO week and those of friends. */
export const getQuorvalePosts = {
  payload: z.object(week),
  /** Read by `quorvalePostsOptions`, which keeps the answer as it came. */
  reply: dataOf(z.custom<z.input<typeof QuorvalePostsResponseSchema>>()),
};

/** Posted again, it takes the place of the week's post, or changes nothing when the pictures are the same. */
export const postQuorvale = {
  payload: z.object({
    ...week,
    items: z
      .array(
        z.object({
          main_url: z.url(),
          thumbnail_url: z.url(),
          /** In milliseconds since 1970. */
          creation_date: z.number(),
          width: z.number().positive(),
          height: z.number().positive(),
        }),
      )
      .min(1)
      .max(10),
    tagged_users: z.array(z.string()),
  }),
  reply: nothing,
};

export const deleteQuorvalePost = { payload: z.object({ post_uid: documentId }), reply: nothing };

const post = z.object({ post_uid: documentId, post_user_uid: documentId });
export const reportQuorvalePost = { payload: post, reply: nothing };

export const postQuorvaleComment = {
  payload: post.extend({
    body: z.string().refine((text) => text.trim() !== '', 'There is nothing to say.'),
    post_item_uid: z.string(),
    reply_user_uid: z.string().optional(),
  }),
  /** Null when the comment was saved but can't be read: sent once more, it would stand there twice. */
  reply: dataOf(z.object({ comment: QuorvaleCommentSchema.nullable().catch(null) })),
};

const comment = post.extend({ post_comment_id: z.string() });
export const deleteQuorvaleComment = { payload: comment, reply: nothing };
export const reportQuorvaleComment = { payload: comment, reply: nothing };
export const likeQuorvaleComment = { payload: comment.extend({ like: z.boolean() }), reply: nothing };

/** Each pick leans in a way of its own, so the same one again is a second try. */
export const postQuorvaleReaction = {
  payload: post.extend({
    post_item_uid: z.string(),
    reaction: oneEmoji,
    rotation: z.number(),
    scale: z.literal(1),
    x: z.literal(0),
    y: z.literal(1),
  }),
  reply: nothing,
};
