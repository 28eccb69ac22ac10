import { z } from 'zod';
import { dataOf, wireTimestamp } from '../core/contract';
import { listOf } from '../core/records';

/** Moments spread evenly over a time, both ends of it included. */
export const getSampledMoments = {
  payload: z.object({
    /** In milliseconds since 1970. */
    start: z.number(),
    end: z.number(),
    /** At most so many. */
    count: z.int(),
  }),
  reply: dataOf(
    listOf(
      z.object({
        canonical_uid: z.string(),
        user: z.string(),
        thumbnail_url: z.string(),
        video_url: z.string().nullish(),
        date: wireTimestamp,
        group_id: z.string().nullish(),
      }),
      'getSampledMoments',
    ),
  ),
};
