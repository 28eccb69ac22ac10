// Stand-in: it sends without caption and statistics, and returns to the camera without a farewell.
import { type RefObject, useCallback } from 'react';
import { logger } from '../core/logger';
import { useFriends } from '../friends/FriendsProvider';
import { t } from '../i18n/t';
import { useUploadQueueManager } from '../moments/useUploadQueueManager';
import { showToast } from '../native/toast';
import type { ImageCropHandle } from './HomeImageCrop';
import { getRecipientUids, hasNoRecipient } from './recipients';
import type { CameraSetup } from './useCameraSetup';
import type { CaptureControl } from './useCapture';
import type { PageMotion } from './usePageMotion';

interface Input extends CaptureControl {
  camera: CameraSetup;
  motion: PageMotion;
  cropRef: RefObject<ImageCropHandle | null>;
  /** Puts the capture button at rest and the camera back on. */
  showViewfinder(): void;
}

/**
 * Returns the handler of the send button. It takes the capture through sendStarted, then either
 * sendAccepted and sendFinished or sendFailed.
 */
export function useOptimisticSend({ getCapture, dispatch, camera, showViewfinder }: Input) {
  const { addToUploadQueue } = useUploadQueueManager();
  const { friendsCount } = useFriends();
  const { flashMode, cameraPosition } = camera;

  return useCallback(async () => {
    // Read when the button is pressed, so the callback needn't be built again for each change of
    // the capture.
    const capture = getCapture();
    const { mediaToUpload, selectedGroupId } = capture;
    // The order matters: sendStarted is dispatched only when there is media and somebody to get
    // it. A falsy answer from dispatch stops the send before anything is queued.
    if (!mediaToUpload || hasNoRecipient(capture) || !dispatch({ type: 'sendStarted' })) return;
    try {
      const recipients = getRecipientUids(capture);
      // Three recipients out of 20 friends are counted as friendsCount 3; an empty list counts all
      // 20. A selected group decides the destination even if there are recipients too.
      const answer = await addToUploadQueue({
        mediaToUpload,
        recipients,
        group_id: selectedGroupId,
        analyticsData: {
          showPersonally: false,
          friendsCount: recipients.length || friendsCount,
          totalFriendCount: friendsCount,
          destination: selectedGroupId ? 'group_history' : recipients.length ? 'friends' : 'all',
          sentToGroupOnly: selectedGroupId !== null,
          flashOn: flashMode === 'on',
          backFacing: cameraPosition === 'back',
        },
      });
      // Thrown so that a null answer ends in the same log entry, sendFailed and toast as a
      // rejected upload.
      if (answer === null) throw new Error('Nobody is signed in');
      dispatch({ type: 'sendAccepted' });
      dispatch({ type: 'sendFinished' });
      // Reached only once the queue has accepted the media; after a failure the viewfinder is not
      // called back here.
      showViewfinder();
    } catch (cause) {
      logger.error(new Error('Error adding to upload queue', { cause }), 'Home-handleOptimisticSend');
      dispatch({ type: 'sendFailed' });
      showToast(t('error_sending_photo'));
    }
  }, [getCapture, dispatch, addToUploadQueue, friendsCount, flashMode, cameraPosition, showViewfinder]);
}
