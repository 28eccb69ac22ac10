import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { HomeCaptureStage } from '../navigation/captureStage';
import { useCurrentScreen } from '../navigation/ScreenProvider';

const PHOTO_STAGES: HomeCaptureStage[] = [
  HomeCaptureStage.POSTCAPTURE,
  HomeCaptureStage.SENDING,
  HomeCaptureStage.SENT,
];

/**
 * Whether people look at the camera page, and keeps the current screen in step with what it shows. A
 * notification or the widget may lead away from a photo that is yet to be sent; it waits here, and
 * whoever comes back finds it as they left it.
 */
export function useIsInFront(stage: HomeCaptureStage): () => boolean {
  const { currentScreen, setCurrentScreen } = useCurrentScreen();
  const navigation = useNavigation();
  const isOnCameraPage = currentScreen === 'camera' || currentScreen === 'capture';
  const shown = PHOTO_STAGES.includes(stage) ? 'capture' : 'camera';
  const isOutOfStep = isOnCameraPage && currentScreen !== shown;
  useEffect(() => {
    if (isOutOfStep) setCurrentScreen(shown);
  }, [isOutOfStep, shown, setCurrentScreen]);
  // Asked when it matters: the whole page would be drawn again with each change of tabs.
  return useCallback(() => isOnCameraPage && navigation.isFocused(), [isOnCameraPage, navigation]);
}
