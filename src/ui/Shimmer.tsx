/*
 * Moves a faint diagonal gradient from left to right across its parent, again and again. One
 * shared value runs from 0 to 1 and is turned into a sideways shift, so React doesn't render for
 * each frame.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { colors } from './colors';
import { useDimensions } from './useDimensions';

/**
 * With five clear stops on both sides, only the middle of the 13 colours is lit.
 */
const clear = Array<string>(5).fill('transparent');
const BAND = [...clear, colors.WHITE05, colors.WHITE09, colors.WHITE05, ...clear] as [
  string,
  string,
  ...string[],
];

/** The band of light over a placeholder; the parent gives the shape and clips it. */
export function Shimmer() {
  const { appWidth } = useDimensions();
  const progress = useSharedValue(0);
  useEffect(() => {
    // Ends by itself after 200 * 1.8 s = 6 minutes, with the band shifted out to the right.
    progress.value = withRepeat(withTiming(1, { duration: 1800, easing: Easing.linear }), 200);
    return () => cancelAnimation(progress);
  }, [progress]);
  const sweep = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(progress.value, [0, 1], [-appWidth, appWidth]) }],
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, sweep]}>
      <LinearGradient
        colors={BAND}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}
