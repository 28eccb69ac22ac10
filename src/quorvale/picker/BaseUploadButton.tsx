/*
 * Gives a pill-shaped button that shrinks and fades a little while held. Everything but the style
 * is passed through to an animated pressable, so a layout transition given by the caller works as
 * well.
 */
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);
const PRESS = { duration: 100 };
export const BUTTON_HEIGHT = 56;

interface Props {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  layout?: ComponentProps<typeof AnimatedPressable>['layout'];
  children: ReactNode;
}

/** The large pill below the photos that leads on. */
export function BaseUploadButton({ style, ...button }: Props) {
  // 1 at rest and 0.9 while held; it serves as both opacity and scale.
  const unpressed = useSharedValue(1);
  // Comes last in the style list, so a caller's own opacity or transform gives way to it, while
  // other base styles can be overridden.
  const press = useAnimatedStyle(() => ({
    opacity: unpressed.value,
    transform: [{ scale: unpressed.value }],
  }));
  return (
    <AnimatedPressable
      accessibilityRole="button"
      {...button}
      onPressIn={() => {
        unpressed.value = withTiming(0.9, PRESS);
      }}
      onPressOut={() => {
        unpressed.value = withTiming(1, PRESS);
      }}
      style={[styles.button, style, press]}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    height: BUTTON_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingLeft: 20,
    paddingRight: 24,
    borderRadius: 32,
    overflow: 'hidden',
  },
});
