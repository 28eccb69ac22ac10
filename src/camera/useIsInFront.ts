import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useGetCurrentScreen } from '../navigation/ScreenProvider';

/** Whether people look at the camera page, with the viewfinder or a photo on it. */
export function useIsInFront(): () => boolean {
  const getCurrentScreen = useGetCurrentScreen();
  const navigation = useNavigation();
  return useCallback(
    () => ['camera', 'capture'].includes(getCurrentScreen()) && navigation.isFocused(),
    [getCurrentScreen, navigation],
  );
}
