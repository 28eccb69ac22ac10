import { useMemo } from 'react';
import { Animated } from 'react-native';
import { useHorizontalScrollOffset, useMiddleTabVisibility } from './HomeTabsChrome';

/** The opacity of a tab: full when the pager rests on it, none one tab away. */
export function useTabFadeStyle(index: number) {
  const position = useHorizontalScrollOffset();
  const middleTabVisibility = useMiddleTabVisibility();
  return useMemo(() => {
    const opacity = position.interpolate({
      inputRange: [index - 1, index, index + 1],
      outputRange: [0, 1, 0],
      extrapolate: 'clamp',
    });
    return { opacity: index === 1 ? Animated.multiply(opacity, middleTabVisibility) : opacity };
  }, [position, middleTabVisibility, index]);
}
