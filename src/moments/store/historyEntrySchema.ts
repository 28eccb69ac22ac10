import { z } from 'zod';
import { MomentOverlaySchema } from '../../captions/display/momentOverlaySchema';
import { listOf, orNothing } from '../../core/records';
import type { Timestamp } from '../../native/documents';
import type { HistoryEntry } from './historyEntry';

/** A moment as the server keeps it. One that has no sender or no date has no place in the history. */
export const HistoryEntrySchema = z.object({
  canonical_uid: z.string(),
  user: z.string(),
  date: z.custom<Timestamp>((date) => typeof (date as Timestamp | null)?.toMillis === 'function'),
  // Without its picture a moment still has its words, and can be answered.
  thumbnail_url: orNothing(z.string(), 'the picture of a moment').transform((url) => url ?? ''),
  video_url: orNothing(z.string(), 'the video of a moment'),
  caption: orNothing(z.string(), 'the words of a moment'),
  overlays: orNothing(listOf(MomentOverlaySchema, 'a caption'), 'the captions of a moment'),
  md5: orNothing(z.string(), 'the hash of a moment'),
  group_id: orNothing(z.string(), 'the group of a moment'),
}) satisfies z.ZodType<HistoryEntry>;
