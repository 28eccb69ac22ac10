// Stand-in: nothing is sent yet.
import { useMemo } from 'react';
import type { UploadRequest } from './createLocalMoment';

interface UploadQueueManager {
  /** Fails when the photo can't be kept; then nothing was sent. Null when nobody is signed in. */
  addToUploadQueue(request: UploadRequest): Promise<undefined | null>;
  retryUpload(md5: string): void;
  cancelUpload(md5: string): void;
}

export const useUploadQueueManager = (): UploadQueueManager =>
  useMemo(() => ({ addToUploadQueue: async () => null, retryUpload() {}, cancelUpload() {} }), []);
