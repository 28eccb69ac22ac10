import { z } from 'zod';
import { documentId, wireTimestamp } from '../core/contract';
import { listOf } from '../core/records';

const text = z
  .string()
  .nullish()
  .transform((value) => value ?? undefined);

const latestMoment = z.object({
  canonical_uid: z.string(),
  /** The sender. */
  user: z.string(),
  thumbnail_url: z.string(),
  date: wireTimestamp,
  video_url: text,
  caption: text,
  overlays: z.array(z.unknown()).optional(),
  md5: text,
  group_id: text,
});

/** The newest moment in a list of its own, which is empty, with status 304, when `sync_token` is the newest. */
export const getLatestMomentV2 = {
  payload: z.object({
    /** The moment that the caller knows. */
    sync_token: documentId.optional(),
    include_group_moments: z.boolean().optional(),
    should_count_missed_moments: z.boolean().optional(),
    last_fetch: z.number().optional(),
  }),
  reply: z.object({
    status: z.number().optional(),
    data: listOf(latestMoment, 'getLatestMomentV2').default([]),
    missed_moments_count: z.number().default(0),
  }),
};
