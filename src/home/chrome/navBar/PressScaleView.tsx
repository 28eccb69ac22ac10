import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

export interface SegmentPress {
  /** The segment pressed last; -1 before the first press. */
  pressedIndex: SharedValue<number>;
  pressScale: SharedValue<number>;
}

interface Props {
  index: number;
  press: SegmentPress;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Dims and shrinks while its segment of the nav bar is pressed. */
export function PressScaleView({ index, press: { pressedIndex, pressScale }, style, children }: Props) {
  const pressed = useAnimatedStyle(() => {
    const scale = pressedIndex.value === index ? pressScale.value : 1;
    return { opacity: scale, transform: [{ scale }] };
  });
  return <Animated.View style={[style, pressed]}>{children}</Animated.View>;
}
