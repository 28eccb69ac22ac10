/*
 * Runs the photo side of the app without its screens. One history store is the shared state:
 * following the server, settling and withdrawing uploads, and the returned actions all go through
 * it or its dispatch, and each store change schedules another look at the upload queue. One abort
 * signal runs through the long-lived parts, so `close` ends them together. `openPhotos` does not
 * restore unsent photos by itself; that waits for a call of `restoreUnsent`.
 */
import { waitFor } from '@testing-library/react';
import { createQueryClient } from '../../src/core/queryCache';
import { createReactionSender } from '../../src/moments/reply/createReactionSender';
import { createHistoryStore } from '../../src/moments/store/historyStore';
import { keepHistory } from '../../src/moments/store/keepHistory';
import { followHistory } from '../../src/moments/store/sources/followHistory';
import { addToUploadQueue } from '../../src/moments/upload/addToUploadQueue';
import { cancelUpload } from '../../src/moments/upload/cancelUpload';
import type { UploadRequest } from '../../src/moments/upload/createLocalMoment';
import { fetchLocationByIdWithTimeout } from '../../src/moments/upload/fetchLocationById';
import { settleUnanswered } from '../../src/moments/upload/settleUnanswered';
import { processUploadQueue } from '../../src/moments/upload/uploadQueue';
import { withdrawGivenUp } from '../../src/moments/upload/withdrawGivenUp';
import { saveCanvas } from '../../src/native/images';
import { makeUploadRequest } from './uploadRequest';

/** One run of the app on Ada's phone: her history, and all that goes out from it. */
export function openPhotos() {
  const store = createHistoryStore();
  const { dispatch } = store;
  const life = new AbortController();
  const { signal } = life;
  const queryClient = createQueryClient();
  // A failing query reports its error at once, where the library's default would try again after
  // growing pauses and hold up the test.
  queryClient.setDefaultOptions({ queries: { retry: false } });

  const sendNext = () => {
    const { uploadQueue, processingUpload, ...state } = store.getState();
    // Uploading is held back until the cache has been restored and the first server snapshot is
    // in; either one missing is enough to disable it.
    const disabled = !state.cacheRestorationTimestamp || !state.serverMomentsSnapshotFetched;
    processUploadQueue(
      { uploadQueue, processingUpload, disabled },
      {
        dispatch,
        fetchLocation: (id, token) => fetchLocationByIdWithTimeout(queryClient, id, 'en-US', token),
        scheduleReminders() {},
        now: () => performance.now(),
        signal,
      },
    );
  };
  // Subscribed before the first dispatch, so that no change is missed. The microtask lets the
  // running dispatch finish first; processing can dispatch in turn, and would otherwise do so from
  // within the store's own notification. State is read when the microtask runs, not when it is
  // queued.
  store.subscribe(() => queueMicrotask(sendNext));
  dispatch({ type: 'setFriends', friendsUids: ['ada', 'ben'], hiddenFriendUids: [] });
  followHistory({ uid: 'ada', storedWindow: null, dispatch, signal });
  settleUnanswered({ uid: 'ada', store, signal });
  withdrawGivenUp({ uid: 'ada', dispatch, signal });
  const reactions = createReactionSender('ada', signal);
  reactions.resume();

  // Photos on their way to deletion do not count, so `settle`, `retry` and `giveUp` all pass them
  // over.
  const getUnsent = () =>
    Object.values(store.getState().localMoments).filter(
      ({ upload_status }) => upload_status !== 'pending_deletion',
    );
  return {
    store,
    reactions,
    getUnsent,
    restoreUnsent: () => keepHistory({ uid: 'ada', store, signal }),
    send: (uri: string, rest: Partial<UploadRequest>) =>
      addToUploadQueue(
        makeUploadRequest({ type: 'capturedImage', uri, width: 60, height: 60 }, rest),
        'ada',
        dispatch,
      ),
    /** What the history shows under a caption. */
    getShown(caption: string) {
      // Local photos come first, then arrived ones in the history's order. Nothing is merged: a
      // photo that is both still local and already arrived gives two entries, which a test can
      // notice. A listed uid without a moment is dropped.
      const { filteredAndSorted, moments } = store.getState();
      const arrived = filteredAndSorted.map((uid) => moments[uid]);
      return [...getUnsent(), ...arrived].filter((moment) => moment?.caption === caption);
    },
    /** Until each photo has either arrived or waits for another try. */
    settle: () =>
      waitFor(() => {
        expect(store.getState()).toMatchObject({
          serverMomentsSnapshotFetched: true,
          cacheRestorationTimestamp: expect.anything(),
        });
        // An empty list passes too, which is the case where everything has arrived.
        expect(getUnsent().filter(({ upload_status }) => upload_status !== 'error')).toEqual([]);
      }),
    retry() {
      // The list is built once before the loop, so the dispatches inside it do not disturb the
      // iteration.
      for (const { md5 } of getUnsent()) dispatch({ type: 'retryLocalMoment', md5 });
    },
    giveUp() {
      for (const moment of getUnsent()) cancelUpload(moment, dispatch);
    },
    close: () => life.abort(),
  };
}

/** Always the same, as a covered lens gives it. */
export async function takePicture() {
  // The same size that `send` states for its pictures, 60 by 60.
  const canvas = new OffscreenCanvas(60, 60);
  canvas.getContext('2d')?.fillRect(0, 0, 60, 60);
  return (await saveCanvas(canvas, 'png')).uri;
}
