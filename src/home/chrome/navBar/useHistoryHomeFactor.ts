import { useDerivedValue, withSpring } from 'react-native-reanimated';
import { useHomeFocus } from '../../../navigation/HomeTabsChrome';
import { useHistoryProgress } from '../useHistoryProgress';

const CROSSFADE_SPRING = { mass: 1, stiffness: 439, damping: 34 };

/** How far the history of the home tab is what people look at: 0 on the camera and on the other tabs. */
export function useHistoryHomeFactor() {
  const homeFocus = useHomeFocus();
  const historyProgress = useHistoryProgress();
  const verticalProgress = useDerivedValue(() => withSpring(historyProgress.value, CROSSFADE_SPRING));
  return useDerivedValue(() => homeFocus.value * verticalProgress.value);
}
