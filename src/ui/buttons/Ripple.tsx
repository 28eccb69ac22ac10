/*
 * Splits a touch ripple in two: `useRipple` owns the shared values and starts a wave, and `Ripple`
 * draws them as a growing, fading disc. The caller hands `motion` from one to the other and calls
 * `start` with a point measured from the top left of the disc's parent.
 */
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '../colors';

interface RippleMotion {
  x: SharedValue<number>;
  y: SharedValue<number>;
  progress: SharedValue<number>;
}

/** Waves that start under the finger; each one cuts the one before it short. */
export function useRipple(duration: number) {
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const progress = useSharedValue(0);
  return useMemo(
    () => ({
      motion: { x, y, progress },
      start(fromX: number, fromY: number) {
        x.value = fromX;
        y.value = fromY;
        // Back to 0 first, or a new wave would carry on from where the last one stood.
        progress.value = 0;
        progress.value = withTiming(1, { duration });
      },
    }),
    [x, y, progress, duration],
  );
}

interface Props {
  motion: RippleMotion;
  diameter: number;
  maxOpacity: number;
  color?: string;
}

export function Ripple({ motion: { x, y, progress }, diameter, maxOpacity, color = colors.WHITE }: Props) {
  // At rest before the first wave the scale of 0 hides the disc, and after a wave the opacity of 0
  // does. With a diameter of 200 and a touch at x 50, the shift is -50, which puts the centre at
  // 50.
  const wave = useAnimatedStyle(() => ({
    opacity: maxOpacity * (1 - progress.value),
    transform: [
      { translateX: x.value - diameter / 2 },
      { translateY: y.value - diameter / 2 },
      { scale: progress.value },
    ],
  }));
  const disc = { width: diameter, height: diameter, borderRadius: diameter / 2, backgroundColor: color };
  return <Animated.View pointerEvents="none" style={[styles.disc, disc, wave]} />;
}

const styles = StyleSheet.create({ disc: { position: 'absolute', top: 0, left: 0 } });
