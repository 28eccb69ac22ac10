import { useDerivedValue } from 'react-native-reanimated';
import { useVerticalScrollOffset } from '../../navigation/HomeTabsChrome';
import { useDimensions } from '../../ui/useDimensions';

/** How far the home pager is on its way from the camera (0) to the history (1). */
export function useHistoryProgress() {
  const offset = useVerticalScrollOffset();
  const { appHeight } = useDimensions();
  return useDerivedValue(() => Math.min(Math.max(offset.value / appHeight, 0), 1));
}
