import { useEffect, useRef } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useVerticalScrollOffset } from '../navigation/HomeTabsChrome';
import { useDimensions } from '../ui/useDimensions';

const REST_MS = 150;

export type HomePage = 'camera' | 'history';

/** Brings a pager that came to rest between its pages to the nearer one. */
export function useSnapToNearerPage(isDragging: SharedValue<boolean>, snapTo: (page: HomePage) => void) {
  const { appHeight } = useDimensions();
  const offset = useVerticalScrollOffset();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const follow = (dragging: boolean) => {
    clearTimeout(timer.current);
    if (dragging) return;
    timer.current = setTimeout(() => {
      const isOnPage = Math.round(offset.value) % Math.round(appHeight) === 0;
      if (!isOnPage) snapTo(offset.value < appHeight / 2 ? 'camera' : 'history');
    }, REST_MS);
  };
  useAnimatedReaction(
    () => isDragging.value,
    (dragging, before) => {
      if (before !== null && dragging !== before) scheduleOnRN(follow, dragging);
    },
  );
}
