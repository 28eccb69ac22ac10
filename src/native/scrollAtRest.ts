import type { ScrollViewProps } from 'react-native';
import type { ScrollAtRestOptions } from './deviceTypes';

export type { ScrollAtRestOptions } from './deviceTypes';

/**
 * Snapping, and news of a scroll view's beginning and end of movement. Spread the result on a
 * `ScrollView` or `FlatList`: `<ScrollView {...useScrollAtRest({ snapInterval, onRest })}>`.
 */
export function useScrollAtRest({ snapInterval, onDragStart, onRest }: ScrollAtRestOptions): ScrollViewProps {
  return {
    onScrollBeginDrag: onDragStart,
    onMomentumScrollEnd: ({ nativeEvent }) => onRest?.(nativeEvent.contentOffset),
    ...(snapInterval
      ? { snapToInterval: snapInterval, disableIntervalMomentum: true, decelerationRate: 'fast' }
      : {}),
  };
}
