/*
 * Reads the latest moment from the widget, checks its shape and converts it to a history entry.
 * The caller gets null instead of an error, whatever goes wrong.
 */
import { z } from 'zod';
import { MomentOverlaySchema } from '../../../captions/display/momentOverlaySchema';
import { logger } from '../../../core/logger';
import { listOf, orNothing } from '../../../core/records';
import { Timestamp } from '../../../native/documents';
import { areGroupMomentsVisible, readLatestMoment } from '../../../widget/widgetBridge';
import type { HistoryEntry } from '../historyEntry';

const WidgetMomentSchema = z.object({
  canonical_uid: z.string(),
  image: z.string(),
  user: z.string(),
  date: z.object({ seconds: z.int(), nanoseconds: z.int() }),
  caption: z.string().optional(),
  video_url: z.string().optional(),
  md5: z.string().optional(),
  overlays: orNothing(listOf(MomentOverlaySchema, 'a caption'), 'the captions of the widget'),
  group_id: z.string().nullish(),
});

/** The moment that the widget shows. The history can have it before any server answers. */
export async function readWidgetMoment(): Promise<HistoryEntry | null> {
  try {
    // `safeParse` doesn't throw: data of the wrong shape leaves `data` undefined and gives null
    // without a log entry. The catch below is for a read that fails.
    const { data } = WidgetMomentSchema.safeParse(await readLatestMoment());
    // Visibility is asked about only for a moment with a `group_id`.
    if (!data || (data.group_id && !areGroupMomentsVisible())) return null;
    // `image` and the plain date are taken out because a history entry has `thumbnail_url` and a
    // real Timestamp in their place.
    const { image, date, ...moment } = data;
    return { ...moment, thumbnail_url: image, date: new Timestamp(date.seconds, date.nanoseconds) };
  } catch (cause) {
    logger.error(new Error('Failed to load the startup LATEST_MOMENT', { cause }), 'HistoryProvider');
    return null;
  }
}
