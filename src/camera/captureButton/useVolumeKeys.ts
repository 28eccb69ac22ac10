import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useEffectEvent } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { onVolumeKeys } from '../../native/volumeKeys';
import { HomeCaptureStage } from '../../navigation/captureStage';
import type { CaptureControl } from '../capture/useCapture';
import { HomeCameraType } from '../viewfinder/cameraType';
import type { CaptureSendButtonHandle } from './CaptureSendButton';

interface Input extends Pick<CaptureControl, 'getCapture'> {
  cameraType: HomeCameraType;
  captureButtonRef: RefObject<CaptureSendButtonHandle | null>;
  mainScrollViewScrollOffset: SharedValue<number>;
}

/** The volume keys press the capture button while the camera page is in full view. */
export function useVolumeKeys({
  getCapture,
  cameraType,
  captureButtonRef,
  mainScrollViewScrollOffset,
}: Input) {
  const isResting = () => getCapture().stage === HomeCaptureStage.PRECAPTURE;
  const isRecording = () => getCapture().stage === HomeCaptureStage.VIDEO_RECORDING;
  const isVideo = cameraType === HomeCameraType.VIDEO;
  const getButton = () => (mainScrollViewScrollOffset.value <= 0 ? captureButtonRef.current : null);

  const press = useEffectEvent(() => {
    if (isResting() || isRecording()) getButton()?.tap();
  });
  const startLongPress = useEffectEvent(() => {
    if (isResting() && isVideo) getButton()?.startLongPress();
  });
  const endLongPress = useEffectEvent(() => {
    if (isRecording() && isVideo) getButton()?.releaseLongPress();
    if (isResting() && !isVideo) getButton()?.tap();
  });

  // One registration for the whole press: a recording that a held key begins has to hear its release.
  useFocusEffect(
    useCallback(
      () =>
        onVolumeKeys({
          onPress: () => press(),
          onLongPressStart: () => startLongPress(),
          onLongPressEnd: () => endLongPress(),
        }),
      [],
    ),
  );
}
