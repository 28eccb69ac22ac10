import { z } from 'zod';
import type { MomentOverlay } from '../captions/display/momentOverlay';
import { dataOf, documentId, nothing, oneEmoji, wireTimestamp } from '../core/contract';
import { listOf } from '../core/records';

const moment = z.object({ moment_uid: documentId });

/** Refused with 451 when the photo breaks the rules. */
export const postMomentV2 = {
  payload: z.object({
    thumbnail_url: z.url(),
    video_url: z.url().optional(),
    caption: z.string().optional(),
    overlays: z.array(z.custom<MomentOverlay>((overlay) => typeof overlay === 'object')).optional(),
    /** By which the server knows a moment that it already has. */
    md5: z.string().min(1),
    /** Empty for all friends or a group. */
    recipients: z.array(z.string()),
    update_streak_for_yyyymmdd: z.int().optional(),
    group: z.object({ id: z.string(), message_client_token: z.string() }).optional(),
  }),
  /** The moment is posted, whatever the streak looks like. */
  reply: z.object({
    streak: z.object({ count: z.number(), last_updated_yyyymmdd: z.number() }).optional().catch(undefined),
  }),
};

export const markMomentAsViewed = { payload: moment, reply: nothing };

/** The latest first, down to the view that the caller knows already. */
export const getMomentViews = {
  payload: moment.extend({ end_before: wireTimestamp.optional() }),
  reply: dataOf(
    z.object({
      moment_views: listOf(
        z.object({ user: z.string(), viewed_at: wireTimestamp }),
        'getMomentViews',
      ).default([]),
    }),
  ),
};

export const reactToMoment = {
  payload: moment.extend({
    owner_uid: z.string(),
    reaction: oneEmoji,
    intensity: z.number().min(0).max(1).default(0),
  }),
  reply: nothing,
};

/** `delete_globally` takes one's own from everybody, in place of only from one's own history. */
export const deleteMomentV2 = {
  payload: moment.extend({ owner_uid: z.string(), delete_globally: z.boolean() }),
  reply: nothing,
};

export const markReactionAsViewed = { payload: moment.extend({ reaction_uid: documentId }), reply: nothing };
