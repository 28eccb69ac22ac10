import { type SharedValue, useDerivedValue } from 'react-native-reanimated';
import { useHomeFocus } from '../../navigation/HomeTabsChrome';
import { useHistoryProgress } from './useHistoryProgress';

/**
 * What a capture leaves of the chrome. Only the camera page steps back for it: a notification may lead
 * elsewhere while a photo waits there, and nobody should be left without the header and the nav bar.
 */
export function useCaptureDim(opacityOnCamera: SharedValue<number>) {
  const homeFocus = useHomeFocus();
  const historyProgress = useHistoryProgress();
  return useDerivedValue(() => {
    const onCamera = homeFocus.value * (1 - historyProgress.value);
    return 1 - onCamera * (1 - opacityOnCamera.value);
  });
}
