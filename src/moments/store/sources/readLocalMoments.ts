/*
 * Reads the stored records of unsent photos through a schema that mends what it can, and returns
 * them under the keys they were stored with. A record that can't be read is left out without
 * affecting the others.
 */
import { z } from 'zod';
import { MomentOverlaySchema } from '../../../captions/display/momentOverlaySchema';
import { listOf, orNothing, readRecord } from '../../../core/records';
import type { MediaToUpload } from '../../../media/mediaToUpload';
import { Timestamp } from '../../../native/documents';
import type { CaptureAnalytics } from '../../../telemetry/events/sentPhoto';
import type { LocalMoment } from '../localMoment';

/**
 * Handed to `catch` as a function, so the time is taken whenever a date has to be replaced, not
 * once when the module loads.
 */
const now = () => {
  const { seconds, nanoseconds } = Timestamp.now();
  return { seconds, nanoseconds };
};

/**
 * `md5`, `user`, `thumbnail_url` and `media_to_upload` have no fallback, so a record that lacks
 * one of them fails as a whole. Elsewhere `catch` replaces a missing or wrong value: an unknown
 * upload status becomes 'error', and any stored `canonical_uid` becomes null. Lost recipients
 * become null first and then the sender alone, while a stored empty list stays empty, because `??`
 * replaces only null and undefined.
 */
const LocalMomentSchema = z
  .object({
    canonical_uid: z.null().catch(null),
    md5: z.string(),
    user: z.string(),
    thumbnail_url: z.string(),
    media_to_upload: z.custom<MediaToUpload>((media) => typeof (media as MediaToUpload)?.uri === 'string'),
    video_url: orNothing(z.string(), 'the video of an unsent photo'),
    date: z.object({ seconds: z.int(), nanoseconds: z.int() }).catch(now),
    caption: orNothing(z.string(), 'the words of an unsent photo'),
    overlays: orNothing(listOf(MomentOverlaySchema, 'a caption'), 'the captions of an unsent photo'),
    upload_status: z
      .enum(['queued', 'uploading', 'uploaded', 'error', 'awaiting_reconciliation', 'pending_deletion'])
      .catch('error'),
    recipients: z.array(z.string()).nullable().catch(null),
    group_id: orNothing(z.string(), 'the group of an unsent photo'),
    analytics_data: z
      .custom<CaptureAnalytics>((data) => typeof data === 'object' && data !== null)
      .catch({
        showPersonally: false,
        friendsCount: 0,
        totalFriendCount: 0,
        destination: '',
        sentToGroupOnly: false,
        flashOn: false,
        backFacing: false,
      }),
    retry_attempts: z.number().catch(0),
    persisted_count: z.number().catch(0),
    upload_start_time: orNothing(z.number(), 'the start of an upload'),
    failure_shown: orNothing(z.boolean(), 'the notice of an unsent photo'),
    abusive_content: orNothing(z.boolean(), 'the refusal of a photo'),
  })
  // An empty list stands for all friends: a photo that has lost its recipients must not reach them.
  .transform((moment) => ({ ...moment, recipients: moment.recipients ?? [moment.user] }));

/** The photos that an earlier run has not sent. Only one without its picture can't be kept. */
export const readLocalMoments = (stored: Record<string, unknown>): Record<string, LocalMoment> =>
  Object.fromEntries(
    Object.entries(stored).flatMap(([md5, record]) => {
      const moment = readRecord(LocalMomentSchema, record, 'an unsent photo');
      // The key comes from the stored object, not from the `md5` in the record.
      return moment ? [[md5, moment]] : [];
    }),
  );
