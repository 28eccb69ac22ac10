/*
 * Connects the picker to the camera page. A press first asks `checkFriends`, then dims the
 * floating header to half and opens the library. Without a picture the header fades back to 1;
 * with one, the header is left alone here and `photoPicked` is dispatched.
 */
import { type RefObject, useCallback } from 'react';
import { withTiming } from 'react-native-reanimated';
import type { CameraRollImage } from '../../media/mediaToUpload';
import type { CaptureControl } from '../capture/useCapture';
import type { CaptureSendButtonHandle } from '../captureButton/CaptureSendButton';
import { UI_TRANSITION_DURATION } from '../captureButton/captureButtonConstants';
import type { PageMotion } from '../usePageMotion';
import { useCameraRoll } from './useCameraRoll';

interface Input extends Pick<CaptureControl, 'dispatch'> {
  motion: PageMotion;
  captureButtonRef: RefObject<CaptureSendButtonHandle | null>;
  checkFriends(): boolean;
}

/** Takes a picture from the phone's library in place of a fresh one. */
export function usePhotoPicking({ dispatch, motion, captureButtonRef, checkFriends }: Input) {
  const { topLevelHeaderOpacity } = motion;
  const fadeHeader = useCallback(
    (opacity: number) => {
      topLevelHeaderOpacity.value = withTiming(opacity, { duration: UI_TRANSITION_DURATION });
    },
    [topLevelHeaderOpacity],
  );
  const { openCameraRoll } = useCameraRoll({
    onSuccess: useCallback(
      (media: CameraRollImage) => {
        // The button only shows loading if the dispatch returns something truthy, so a photo that
        // was turned down doesn't set it off.
        if (dispatch({ type: 'photoPicked', media })) captureButtonRef.current?.startLoading();
      },
      [dispatch, captureButtonRef],
    ),
    onCancel: useCallback(() => fadeHeader(1), [fadeHeader]),
  });

  return useCallback(() => {
    if (!checkFriends()) return;
    fadeHeader(0.5);
    // Needs no catch here, since `useCameraRoll` handles a failing picker itself.
    void openCameraRoll();
  }, [checkFriends, fadeHeader, openCameraRoll]);
}
