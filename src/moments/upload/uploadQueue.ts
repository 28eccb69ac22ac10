import type { HistoryActionV2 } from '../store/historyState';
import { type UploadTools, uploadMoment } from './uploadMoment';
import { startForegroundUploader, stopForegroundUploader } from './uploadNotices';

export interface UploadQueue {
  /** The moments' md5s, head first. */
  uploadQueue: readonly string[];
  processingUpload: boolean;
  /** Until it is known which moments the server has and which the phone still holds. */
  disabled: boolean;
}

interface Worker extends Omit<UploadTools, 'report'> {
  dispatch(action: HistoryActionV2): void;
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
