// Stand-in: it uploads nothing yet.
import type { LocalMoment } from './localMoment';

/** The history store's actions that the upload of a moment reports with. */
export type UploadQueueAction =
  | { type: 'uploadQueue/start'; uploadStartTime: number; uploader(moment: LocalMoment): void }
  | { type: 'uploadQueue/success'; md5: string }
  | { type: 'uploadQueue/error'; md5: string; abusiveContent?: boolean };

export interface ProcessQueueInput {
  historyDispatchV2(action: UploadQueueAction): void;
  /** Head first. */
  uploadQueue: string[];
  processingUpload: boolean;
  /** Until the server's first snapshot and the stored local moments are there. */
  disabled: boolean;
}

export function useProcessQueue(_input: ProcessQueueInput): void {}
