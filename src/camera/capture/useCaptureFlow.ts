/*
 * Joins the steps of a capture into the handlers that the camera page uses. The steps share the
 * `dispatch` of `useCapture`, whose answer decides whether a handler goes on, so an event that
 * comes late has no side effects where that answer is checked. A change of stage starts the
 * animation through `onStageChange`. Cancel and failure meet in `onCancelCapture`, which gives the
 * button back first and clears away the media after the transition.
 */
import { type RefObject, useCallback } from 'react';
import { logger } from '../../core/logger';
import { endTrace } from '../../core/traces';
import { t } from '../../i18n/t';
import { dismissKeyboard } from '../../native/keyboard';
import { showToast } from '../../native/toast';
import { HomeCaptureStage } from '../../navigation/captureStage';
import type { CaptureSendButtonHandle } from '../captureButton/CaptureSendButton';
import { UI_TRANSITION_DURATION } from '../captureButton/captureButtonConstants';
import type { ImageCropHandle } from '../HomeImageCrop';
import { usePhotoPicking } from '../library/usePhotoPicking';
import { useAnimateToStage } from '../stageChoreography';
import { useIsInFront } from '../useIsInFront';
import type { PageMotion } from '../usePageMotion';
import { isNoValidDataError } from '../viewfinder/cameraErrors';
import type { CameraPermissionProps } from '../viewfinder/cameraPermission';
import type { CameraSetup } from '../viewfinder/useCameraSetup';
import { discardCapture } from './discardCapture';
import { useCapture } from './useCapture';
import { useCaptureConditions } from './useCaptureConditions';
import { useFriendsCheck } from './useFriendsCheck';
import { useOptimisticSend } from './useOptimisticSend';
import { usePhotoCapture } from './usePhotoCapture';
import { useVideoRecording } from './useVideoRecording';

interface Input {
  camera: CameraSetup;
  permission: CameraPermissionProps;
  motion: PageMotion;
  captureButtonRef: RefObject<CaptureSendButtonHandle | null>;
  cropRef: RefObject<ImageCropHandle | null>;
  presentFriendsSheet(): void;
}

/** The way of one capture: the press, the preview, and then the send or the cancel. */
export function useCaptureFlow({
  camera,
  permission,
  motion,
  captureButtonRef,
  cropRef,
  presentFriendsSheet,
}: Input) {
  const animateToStage = useAnimateToStage(motion);
  const onStageChange = useCallback(
    (stage: HomeCaptureStage) => {
      animateToStage(stage);
      // It may still be up for a comment on the photo that leaves, or already for a caption on the one that has come.
      if (stage !== HomeCaptureStage.POSTCAPTURE) dismissKeyboard();
    },
    [animateToStage],
  );
  const { choose, getCapture, dispatch } = useCapture(onStageChange);
  const isInFront = useIsInFront();

  const onCancelCapture = useCallback(() => {
    // Read before the dispatch, so the cleanup below has the media of this capture whatever the
    // event does to the state.
    const { mediaToUpload: media } = getCapture();
    // A cancel that is refused stops here: the button isn't reset and no file is deleted.
    if (!dispatch({ type: 'cancelled' })) return;
    captureButtonRef.current?.reset();
    // The picture stays for the length of the transition, so it doesn't vanish or lose its file
    // while it is still leaving the screen.
    setTimeout(() => {
      // A capture can be cancelled before it has any media, as when the photo fails.
      if (!media) return;
      // The overlays scroll back to the first only if the event was accepted, but the files are
      // deleted either way.
      if (dispatch({ type: 'mediaHidden', media })) motion.overlayScrollProgress.value = 0;
      discardCapture(media);
    }, UI_TRANSITION_DURATION);
  }, [getCapture, dispatch, captureButtonRef, motion]);

  const onFailure = useCallback(
    (kind: 'photo' | 'video', cause: unknown) => {
      // Comes before the kinds of failure are told apart, so the page returns to the camera for
      // each of them.
      onCancelCapture();
      // A recording without a single frame gets a warning in the log, and no toast or error.
      if (kind === 'video' && isNoValidDataError(cause)) {
        logger.warn('Video recording stopped before any frame was captured');
        return;
      }
      showToast(t(kind === 'photo' ? 'photo_capture_error' : 'video_recording_error'));
      logger.error(new Error(`${kind} capture error`, { cause }), `Home-${kind}Capture`);
    },
    [onCancelCapture],
  );

  const checkFriends = useFriendsCheck(presentFriendsSheet);
  const onCameraRollPress = usePhotoPicking({ dispatch, motion, captureButtonRef, checkFriends });
  const canCapture = useCaptureConditions({ permission, cameraRef: camera.cameraRef, checkFriends });
  const onCapture = usePhotoCapture({ camera, motion, canCapture, dispatch, onCancelCapture, onFailure });
  const releaseButton = useCallback(
    () => captureButtonRef.current?.releaseLongPressFromTimeout(),
    [captureButtonRef],
  );
  const recording = useVideoRecording({
    camera,
    canCapture,
    dispatch,
    onFailure,
    onCancelCapture,
    releaseButton,
  });
  const onSendPress = useOptimisticSend({
    getCapture,
    dispatch,
    camera,
    motion,
    cropRef,
    captureButtonRef,
  });

  const onMediaLoadEnd = useCallback(() => {
    // The traces were started by the photo capture. A load that is reported at the wrong time
    // leaves them running.
    if (!dispatch({ type: 'mediaLoaded' })) return;
    endTrace('capture-preview');
    endTrace('capture-full');
  }, [dispatch]);
  const onVideoError = useCallback((error: Error) => onFailure('video', error), [onFailure]);
  const onPictureError = useCallback((error: Error) => onFailure('photo', error), [onFailure]);

  const { onCancelRecording } = recording;
  // Answers false and does nothing while the page isn't in front. Otherwise it answers true,
  // whether or not there was a recording to cancel.
  const goBack = useCallback(() => {
    if (!isInFront()) return false;
    onCancelRecording();
    return true;
  }, [isInFront, onCancelRecording]);

  return {
    getCapture,
    choose,
    goBack,
    onCapture,
    ...recording,
    onCancelCapture,
    onSendPress,
    onMediaLoadEnd,
    onVideoError,
    onPictureError,
    onCameraRollPress,
  };
}
