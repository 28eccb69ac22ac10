import type { LocalMoment } from './localMoment';
import { type UploadOutcome, type UploadTools, uploadMoment } from './uploadMoment';
import { startForegroundUploader, stopForegroundUploader } from './uploadNotices';

/** The history store's actions that move its upload queue on. */
export type UploadQueueAction =
  UploadOutcome | { type: 'uploadQueue/start'; uploadStartTime: number; uploader(moment: LocalMoment): void };

export interface UploadQueue {
  /** The moments' md5s, head first. */
  uploadQueue: string[];
  processingUpload: boolean;
  /** Until it is known which moments the server has and which the phone still holds. */
  disabled: boolean;
}

interface Worker extends Omit<UploadTools, 'report'> {
  dispatch(action: UploadQueueAction): void;
}

/**
 * Takes up the next moment unless one is under way; to be called after every change of the queue. The
 * store decides what becomes of the head, so two calls in a row start one upload.
 */
export function processUploadQueue(
  { uploadQueue, processingUpload, disabled }: UploadQueue,
  { dispatch, ...tools }: Worker,
): void {
  if (disabled || tools.signal.aborted) return;
  if (uploadQueue.length === 0) {
    stopForegroundUploader();
    return;
  }
  if (processingUpload) return;
  dispatch({
    type: 'uploadQueue/start',
    uploadStartTime: tools.now(),
    uploader(moment) {
      startForegroundUploader(moment.md5);
      uploadMoment(moment, { ...tools, report: dispatch });
    },
  });
}
