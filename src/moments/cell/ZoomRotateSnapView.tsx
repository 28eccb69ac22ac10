import type { ReactNode } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface Props {
  scale: SharedValue<number>;
  /** In radians. */
  rotation: SharedValue<number>;
  /** Only the page on the screen follows the fingers. */
  isActive: boolean;
  children: ReactNode;
}

export function ZoomRotateSnapView({ scale, rotation, isActive, children }: Props) {
  const style = useAnimatedStyle(
    () => ({
      transform: [{ scale: isActive ? scale.value : 1 }, { rotate: `${isActive ? rotation.value : 0}rad` }],
    }),
    [isActive],
  );
  return <Animated.View style={style}>{children}</Animated.View>;
}
