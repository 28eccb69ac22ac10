import { useMemo } from 'react';
import { useAuthState } from '../../session/AuthProvider';
import { useHistoryGetter, useHistorySelector } from '../store/HistoryProvider';
import { addToUploadQueue } from './addToUploadQueue';
import { cancelUpload } from './cancelUpload';
import type { UploadRequest } from './createLocalMoment';

/** What people do with the moments that they send. */
export function useUploadQueueManager() {
  const { authUserId } = useAuthState();
  const dispatch = useHistorySelector((history) => history.historyDispatchV2);
  const getHistory = useHistoryGetter();

  return useMemo(
    () => ({
      /** Fails when the photo can't be kept: then nothing was sent. Null when nobody is signed in. */
      addToUploadQueue: async (request: UploadRequest): Promise<undefined | null> =>
        authUserId ? addToUploadQueue(request, authUserId, dispatch) : null,
      retryUpload: (md5: string) => dispatch({ type: 'retryLocalMoment', md5 }),
      cancelUpload: (md5: string) => cancelUpload(getHistory().localMoments[md5], dispatch),
    }),
    [authUserId, dispatch, getHistory],
  );
}
