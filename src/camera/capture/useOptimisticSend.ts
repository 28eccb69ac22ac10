/*
 * Sends the capture in two parts. First the press is checked, the stage is claimed with
 * `sendStarted`, and the media goes to the upload queue with its caption, recipients and
 * analytics. Once the queue has accepted it, `sayFarewell` plays the animations, clears the
 * capture and deletes the camera's files. If the queue fails, the farewell is skipped and the
 * media is kept.
 */
import { type RefObject, useCallback } from 'react';
import type { RemoteConfigOverlayItem } from '../../captions/catalogue/overlayCatalogue';
import type { CaptionStates } from '../../captions/editors/captionStates';
import { formatOverlayForUpload } from '../../captions/editors/formatOverlayForUpload';
import { useOverlaysGetter } from '../../captions/editors/OverlaysProvider';
import { LocalCaptionType } from '../../core/captionTypes';
import { logger } from '../../core/logger';
import { useFriendsGetter } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import type { MediaToUpload } from '../../media/mediaToUpload';
import { useUploadQueueManager } from '../../moments/upload/useUploadQueueManager';
import { showToast } from '../../native/toast';
import { useDimensions } from '../../ui/useDimensions';
import type { CaptureSendButtonHandle } from '../captureButton/CaptureSendButton';
import { fadeOut, flyAway, growBack } from '../farewell';
import type { ImageCropHandle } from '../HomeImageCrop';
import { cropWhenPicked } from '../library/cropWhenPicked';
import { getRecipientUids, hasNoRecipient } from '../recipients/recipients';
import type { PageMotion } from '../usePageMotion';
import type { CameraSetup } from '../viewfinder/useCameraSetup';
import { isBusy } from './capture';
import { getCaptureAnalytics } from './captureAnalytics';
import { discardCapture } from './discardCapture';
import { promptForReviewIfNeeded } from './reviewPrompt';
import { useCaptionStatesGetter } from './useCaptionStatesGetter';
import type { CaptureControl } from './useCapture';

interface Input extends CaptureControl {
  camera: CameraSetup;
  motion: PageMotion;
  cropRef: RefObject<ImageCropHandle | null>;
  captureButtonRef: RefObject<CaptureSendButtonHandle | null>;
}

/** Hands the photo to the upload queue and goes back to the camera, without waiting for the network. */
export function useOptimisticSend({
  getCapture,
  dispatch,
  camera,
  motion,
  cropRef,
  captureButtonRef,
}: Input) {
  const { addToUploadQueue } = useUploadQueueManager();
  const getOverlays = useOverlaysGetter();
  const getFriends = useFriendsGetter();
  const getCaptionStates = useCaptionStatesGetter();
  const { appHeight } = useDimensions();

  const sayFarewell = useCallback(
    async (media: MediaToUpload) => {
      // Each event waits for the animation before it: the media is hidden after it has flown away,
      // and the send is finished after the fade.
      await flyAway(motion, appHeight);
      dispatch({ type: 'mediaHidden', media });
      await fadeOut(motion);
      dispatch({ type: 'sendFinished' });
      // Comes after `mediaHidden`, so the file isn't deleted while the page still shows it. The
      // deletion isn't awaited, and the button is reset meanwhile.
      discardCapture(media);
      captureButtonRef.current?.reset();
      growBack(motion);
      // Last, so the camera is already back when the question for a rating comes up.
      await promptForReviewIfNeeded();
    },
    [motion, appHeight, dispatch, captureButtonRef],
  );

  return useCallback(async () => {
    const { mediaToUpload } = getCapture();
    if (!mediaToUpload || hasNoRecipient(getCapture())) {
      // It shows its check mark since the press. That of a photo on its way stays.
      if (!isBusy(getCapture())) captureButtonRef.current?.reset();
      return;
    }
    // A second press during a send is refused here, so the same photo isn't queued twice.
    if (!dispatch({ type: 'sendStarted' })) return;
    // Read again after the dispatch and then kept, so caption, recipients and analytics all
    // describe the same state.
    const capture = getCapture();
    try {
      const answer = await addToUploadQueue({
        ...getCaption(getOverlays().overlayItems[capture.overlayIndex], getCaptionStates(capture)),
        mediaToUpload: cropWhenPicked(mediaToUpload, cropRef.current),
        recipients: getRecipientUids(capture),
        group_id: capture.selectedGroupId,
        analyticsData: getCaptureAnalytics(capture, camera, getFriends().friendsCount),
      });
      // Null is an answer and not an error, so it is thrown to take the same way as a failed
      // upload.
      if (answer === null) throw new Error('Nobody is signed in');
    } catch (cause) {
      logger.error(new Error('Error adding to upload queue', { cause }), 'Home-handleOptimisticSend');
      dispatch({ type: 'sendFailed' });
      showToast(t('error_sending_photo'));
      captureButtonRef.current?.reset();
      return;
    }
    dispatch({ type: 'sendAccepted' });
    // Comes after the analytics were put together from the same `camera`.
    camera.zoomProps.zoom.value = camera.zoomProps.neutralZoom;
    // Gets the media as captured or picked, not the result of `cropWhenPicked`.
    await sayFarewell(mediaToUpload);
  }, [
    getCapture,
    dispatch,
    addToUploadQueue,
    getOverlays,
    cropRef,
    captureButtonRef,
    camera,
    getFriends,
    getCaptionStates,
    sayFarewell,
  ]);
}

/**
 * Without an overlay at this index, or when it formats to nothing, no caption fields are sent. The
 * text goes along as `caption` only for the standard type: for others the spread of `false` adds
 * nothing.
 */
function getCaption(item: RemoteConfigOverlayItem | undefined, states: CaptionStates) {
  const overlay = item && formatOverlayForUpload(item, states);
  if (!overlay) return {};
  return {
    overlays: [overlay],
    ...(overlay.data.type === LocalCaptionType.STANDARD && { caption: states.caption }),
  };
}
