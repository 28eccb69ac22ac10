import type { ScrollViewProps } from 'react-native';

export interface ScrollAtRestOptions {
  horizontal?: boolean;
  /** The size of a page: a fling moves by one and stops at its start. */
  snapInterval?: number;
  /** The user has begun to move the view. */
  onDragStart?(): void;
  /** The view has come to rest, moved by the user or by code. */
  onRest?(offset: { x: number; y: number }): void;
}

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
