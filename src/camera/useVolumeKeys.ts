/*
 * Turns presses of the volume keys into calls on the handle of the capture button, depending on
 * the stage and on photo or video. The handlers know the stage they were registered with, so the
 * effect registers them anew when it changes, and its cleanup removes the old ones.
 */
import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { onVolumeKeys } from '../native/volumeKeys';
import { HomeCaptureStage } from '../navigation/captureStage';
import type { CaptureSendButtonHandle } from './CaptureSendButton';
import { HomeCameraType } from './cameraType';

interface Input {
  stage: HomeCaptureStage;
  cameraType: HomeCameraType;
  captureButtonRef: RefObject<CaptureSendButtonHandle | null>;
  mainScrollViewScrollOffset: SharedValue<number>;
}

/** The volume keys press the capture button while the camera page is in full view. */
export function useVolumeKeys({ stage, cameraType, captureButtonRef, mainScrollViewScrollOffset }: Input) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    const isResting = stage === HomeCaptureStage.PRECAPTURE;
    const isRecording = stage === HomeCaptureStage.VIDEO_RECORDING;
    const isVideo = cameraType === HomeCameraType.VIDEO;
    const press = (button: (handle: CaptureSendButtonHandle) => void) => {
      // Offset and handle are read at the time of the press; once the page is scrolled down, the
      // keys do nothing.
      if (mainScrollViewScrollOffset.value <= 0 && captureButtonRef.current) button(captureButtonRef.current);
    };
    return onVolumeKeys({
      onPress() {
        if (isResting || isRecording) press((button) => button.tap());
      },
      onLongPressStart() {
        if (isResting && isVideo) press((button) => button.startLongPress());
      },
      // A long press that started a video finds the stage at recording when it ends, and releases
      // the button. In photo mode nothing happens at its start, so the photo is taken on release.
      onLongPressEnd() {
        if (isRecording && isVideo) press((button) => button.releaseLongPress());
        if (isResting && !isVideo) press((button) => button.tap());
      },
    });
  }, [isFocused, stage, cameraType, captureButtonRef, mainScrollViewScrollOffset]);
}
