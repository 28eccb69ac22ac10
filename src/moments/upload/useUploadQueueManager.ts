import { useMemo } from 'react';
import { useAuthState } from '../../session/AuthProvider';
import { useHistoryGetter, useHistorySelector } from '../store/HistoryProvider';
import { addToUploadQueue } from './addToUploadQueue';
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
      /** Gives up a moment that failed; one that is on its way goes on. */
      cancelUpload(md5: string) {
        if (getHistory().localMoments[md5]?.upload_status === 'error')
          dispatch({ type: 'removeLocalMoment', md5 });
      },
    }),
    [authUserId, dispatch, getHistory],
  );
}
