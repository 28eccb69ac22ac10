// Stand-in: nothing is sent yet.
import { useMemo } from 'react';
import type { MomentOverlay } from '../captions/momentOverlay';
import type { CaptureAnalytics } from '../telemetry/events/sentPhoto';
import type { MediaToUpload } from './mediaToUpload';

export interface UploadRequest {
  /** A picture from the photo library comes with its `crop` chosen. */
  mediaToUpload: MediaToUpload;
  /** Empty when the photo goes to all friends or to a group. */
  recipients: string[];
  /** The text of a text caption. */
  caption?: string;
  overlays?: MomentOverlay[];
  analyticsData: CaptureAnalytics;
  group_id: string | null;
}

interface UploadQueueManager {
  /** Fails when the photo can't be kept; then nothing was sent. Null when nobody is signed in. */
  addToUploadQueue(request: UploadRequest): Promise<undefined | null>;
  retryUpload(md5: string): void;
  cancelUpload(md5: string): void;
}

export const useUploadQueueManager = (): UploadQueueManager =>
  useMemo(() => ({ addToUploadQueue: async () => null, retryUpload() {}, cancelUpload() {} }), []);
