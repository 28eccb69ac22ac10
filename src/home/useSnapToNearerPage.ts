import { useEffect, useRef } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type HomePage, useVerticalScrollOffset } from '../navigation/HomeTabsChrome';
import { useDimensions } from '../ui/useDimensions';

const REST_MS = 150;

/** Brings a pager that came to rest between its pages to the nearer one. */
export function useSnapToNearerPage(isDragging: SharedValue<boolean>, snapTo: (page: HomePage) => void) {
  const { appHeight } = useDimensions();
  const offset = useVerticalScrollOffset();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const follow = (dragging: boolean) => {
    clearTimeout(timer.current);
    if (dragging) return;
    const offsetBefore = offset.value;
    const snap = () => {
      // The next finger came while the frame was awaited.
      if (isDragging.value) return;
      // The back key or a button has sent the pager on meanwhile.
      if (offset.value !== offsetBefore) return follow(false);
      const isOnPage = Math.round(offset.value) % Math.round(appHeight) === 0;
      if (!isOnPage) snapTo(offset.value < appHeight / 2 ? 'camera' : 'history');
    };
    // A busy phone hears only with the next frame how far the pager has come.
    timer.current = setTimeout(() => requestAnimationFrame(snap), REST_MS);
  };
  useAnimatedReaction(
    () => isDragging.value,
    (dragging, before) => {
      if (before !== null && dragging !== before) scheduleOnRN(follow, dragging);
    },
  );
}
