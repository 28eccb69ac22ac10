import type { MomentOverlayLocationFull } from '../../captions/catalogue/overlayData';
import { withError } from '../../core/async';
import { doesFileExist } from '../../core/files';
import { logger } from '../../core/logger';
import { androidAbusiveContentHandlingEnabled } from '../../core/remoteConfig/values';
import { logUploadFailure, logUploadRetry } from '../../telemetry/events/moments';
import { logSentPhoto } from '../../telemetry/events/sentPhoto';
import { getStreak, type StreakRecord, updateStreakData } from '../../widget/streak';
import type { HistoryActionV2 } from '../store/historyState';
import type { LocalMoment } from '../store/localMoment';
import { completeLocation, extractLocationPayload } from './completeLocation';
import { isAbusiveContentError, UnansweredPostError } from './postMoment';
import { uploadImages } from './uploadImages';
import { showUploadFailureNotification } from './uploadNotices';

/** The history store's actions with which an upload ends. */
type UploadOutcome = Extract<HistoryActionV2, { type: `uploadQueue/${'success' | 'error' | 'unanswered'}` }>;

export interface UploadTools {
  report(outcome: UploadOutcome): void;
  /** Null when the place can't be found in time. */
  fetchLocation(id: string, sessionToken?: string): Promise<MomentOverlayLocationFull | null>;
  scheduleReminders(streak?: StreakRecord | null): void;
  /** Milliseconds of a clock that nobody sets back. */
  now(): number;
  /** Ends all that would still go out in the sender's name. */
  signal: AbortSignal;
}

/**
 * Posts a moment and reports once whether the server has it, or that only the server can tell. What follows after that
 * may fail, but no longer makes the moment look unsent: a photo that is offered for another try could arrive twice.
 */
export async function uploadMoment(moment: LocalMoment, tools: UploadTools): Promise<void> {
  const { md5 } = moment;
  const { report, signal, now } = tools;

  const isMediaThere = await doesFileExist(moment.video_url ?? moment.media_to_upload.uri);
  if (signal.aborted) return;
  if (!isMediaThere) {
    report({ type: 'uploadQueue/error', md5 });
    logUploadFailure({ ...describeAttempt(moment), errorMessage: 'File does not exist' });
    return;
  }

  const { result: posted, err } = await withError(post(moment, tools));
  if (signal.aborted) return;
  if (posted) {
    report({ type: 'uploadQueue/success', md5 });
    await followUp(moment, posted, tools).catch((cause) =>
      logger.error(new Error('A moment was posted, but what follows failed', { cause })),
    );
    return;
  }
  if (err instanceof UnansweredPostError) {
    report({ type: 'uploadQueue/unanswered', md5 });
    logger.warn(`A moment may have been posted: ${err.cause}`);
    return;
  }
  const abusiveContent = androidAbusiveContentHandlingEnabled() && isAbusiveContentError(err);
  report({ type: 'uploadQueue/error', md5, abusiveContent });
  logUploadFailure({ ...describeAttempt(moment, now()), ...describeError(err) });
  showUploadFailureNotification(md5);
  logger.error(new Error('Error uploading moment', { cause: err }));
}

async function post(moment: LocalMoment, { fetchLocation, scheduleReminders, signal }: UploadTools) {
  if (moment.retry_attempts > 0) logUploadRetry(moment.retry_attempts);
  const place = extractLocationPayload(moment.overlays);
  const found = place && (await fetchLocation(place.location_id, place.session_token));
  const overlays = completeLocation(moment.overlays, found);
  scheduleReminders();
  return { overlays, ...(await uploadImages(moment, overlays, signal)) };
}

async function followUp(
  moment: LocalMoment,
  { overlays, thumbnailSize, contentType, streak }: Awaited<ReturnType<typeof post>>,
  { now, scheduleReminders }: UploadTools,
) {
  if (streak) updateStreakData(streak);
  logSentPhoto({
    ...moment.analytics_data,
    ...describeAttempt(moment, now()),
    pickedFriends: moment.recipients.length > 0,
    caption: moment.caption ?? '',
    overlay: overlays?.[0],
    thumbnailSize,
    thumbnailFileType: contentType,
  });
  scheduleReminders(await getStreak());
}

const describeAttempt = (
  { media_to_upload, persisted_count, retry_attempts, upload_start_time }: LocalMoment,
  now?: number,
) => ({
  mediaToUpload: media_to_upload,
  persistedCount: persisted_count,
  retryAttempts: retry_attempts,
  uploadDuration: now && upload_start_time ? (now - upload_start_time) / 1000 : undefined,
});

function describeError(error: unknown) {
  const { message, code, name } = (error ?? {}) as Record<string, unknown>;
  const getText = (value: unknown) => (typeof value === 'string' ? value : undefined);
  return {
    errorMessage: getText(message) ?? getText(error),
    errorCode: typeof code === 'number' ? code : getText(code),
    errorName: getText(name),
  };
}
