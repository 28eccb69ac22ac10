import type { StackCardInterpolatedStyle, StackCardInterpolationProps } from '@react-navigation/stack';
import { Animated } from 'react-native';

/** A page rises into place from low on the screen, while what lies beneath it darkens. */
export function forBottomSheetWithoutCardFade({
  current,
  inverted,
  layouts: { screen },
}: StackCardInterpolationProps): StackCardInterpolatedStyle {
  const interpolate = (from: number, to: number) =>
    current.progress.interpolate({ inputRange: [0, 1], outputRange: [from, to], extrapolate: 'clamp' });
  return {
    cardStyle: {
      transform: [{ translateY: Animated.multiply(interpolate(screen.height * 0.8, 0), inverted) }],
    },
    overlayStyle: { opacity: interpolate(0, 0.3) },
  };
}
