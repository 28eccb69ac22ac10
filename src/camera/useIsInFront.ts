import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { HomeCaptureStage } from '../navigation/captureStage';
import { useGetCurrentScreen, useIsCurrentScreen, useSetCurrentScreen } from '../navigation/ScreenProvider';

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
  const getCurrentScreen = useGetCurrentScreen();
  const setCurrentScreen = useSetCurrentScreen();
  const navigation = useNavigation();
  const [shown, other] = PHOTO_STAGES.includes(stage)
    ? (['capture', 'camera'] as const)
    : (['camera', 'capture'] as const);
  const isOutOfStep = useIsCurrentScreen(other);
  useEffect(() => {
    if (isOutOfStep) setCurrentScreen(shown);
  }, [isOutOfStep, shown, setCurrentScreen]);
  return useCallback(
    () => ['camera', 'capture'].includes(getCurrentScreen()) && navigation.isFocused(),
    [getCurrentScreen, navigation],
  );
}
