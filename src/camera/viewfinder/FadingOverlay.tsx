import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

interface Props {
  opacity: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fades a control as one picture, so that its parts don't show through each other. */
export function FadingOverlay({ opacity, style, children }: Props) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return (
    <Animated.View needsOffscreenAlphaCompositing style={[style, fade]}>
      {children}
    </Animated.View>
  );
}
