/*
 * Turns the volume keys into calls on the capture button while the screen has focus. The handlers
 * ask for the stage, the camera type and the scroll offset when a key event comes, so one
 * subscription lasts through a whole press. With the video camera a held key records until it is
 * let go, and otherwise it takes a photo on release.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useStore } from 'jotai';
import { type RefObject, useCallback } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { onVolumeKeys } from '../../native/volumeKeys';
import { HomeCaptureStage } from '../../navigation/captureStage';
import type { CaptureControl } from '../capture/useCapture';
import { cameraTypeAtom, HomeCameraType } from '../viewfinder/cameraType';
import type { CaptureSendButtonHandle } from './CaptureSendButton';

interface Input extends Pick<CaptureControl, 'getCapture'> {
  captureButtonRef: RefObject<CaptureSendButtonHandle | null>;
  mainScrollViewScrollOffset: SharedValue<number>;
}

/** The volume keys press the capture button while the camera page is in full view. */
export function useVolumeKeys({ getCapture, captureButtonRef, mainScrollViewScrollOffset }: Input) {
  const store = useStore();
  // Nothing here changes with a press, since a recording that a held key begins has to hear its release.
  useFocusEffect(
    useCallback(() => {
      const isResting = () => getCapture().stage === HomeCaptureStage.PRECAPTURE;
      const isRecording = () => getCapture().stage === HomeCaptureStage.VIDEO_RECORDING;
      const isVideo = () => store.get(cameraTypeAtom) === HomeCameraType.VIDEO;
      // An offset of 0 or below counts as the camera page. At 100 the answer is null, and the
      // optional calls below then drop the event.
      const getButton = () => (mainScrollViewScrollOffset.value <= 0 ? captureButtonRef.current : null);
      // What this returns is the effect's cleanup, which runs on blur, on unmount and when a
      // dependency changes.
      return onVolumeKeys({
        onPress() {
          if (isResting() || isRecording()) getButton()?.tap();
        },
        onLongPressStart() {
          if (isResting() && isVideo()) getButton()?.startLongPress();
        },
        onLongPressEnd() {
          if (isRecording() && isVideo()) getButton()?.releaseLongPress();
          if (isResting() && !isVideo()) getButton()?.tap();
        },
      });
    }, [store, getCapture, captureButtonRef, mainScrollViewScrollOffset]),
  );
}
