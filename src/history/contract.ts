import { z } from 'zod';
import { documentId, nothing } from '../core/contract';

const moment = z.object({ owner_uid: z.string(), moment_uid: documentId });

/** Has the people behind the app look at a moment. */
export const reportMoment = { payload: moment, reply: nothing };

/** Has the people behind the app look at an ad. */
export const reportAd = {
  payload: z.object({
    auction_id: z.string(),
    placement_id: z.string().nullish(),
    auction_type: z.string(),
    content_type: z.string(),
    markup: z.string().nullish(),
    network: z.string(),
    reason: z.string(),
  }),
  reply: nothing,
};
