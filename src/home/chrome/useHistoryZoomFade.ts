import { useDerivedValue, withTiming } from 'react-native-reanimated';
import { useHistoryZoomOpacity } from '../../navigation/HomeTabsChrome';
import { HISTORY_ZOOM_DURATION } from '../../navigation/navBarMetrics';

/** Takes the chrome away while a moment of the history is zoomed. */
export function useHistoryZoomFade() {
  const historyZoomOpacity = useHistoryZoomOpacity();
  return useDerivedValue(() => withTiming(historyZoomOpacity.value, { duration: HISTORY_ZOOM_DURATION }));
}
