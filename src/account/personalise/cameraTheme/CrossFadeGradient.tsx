/*
 * Stacks one background layer for each theme and fades in the one whose item is in the middle of
 * the row. The layers read the shared `scrollX` on the UI thread, so scrolling alone does not
 * render the stack again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { type CameraTheme, cameraThemeValues } from '../../../ui/cameraThemes';
import { ThemeGradient } from './ThemeGradient';
import { THEMES } from './themePaging';
import { useIsNear } from './useIsNear';

const FADE = { duration: 300, easing: Easing.out(Easing.cubic) };

interface Props {
  scrollX: SharedValue<number>;
  itemWidth: number;
}

/** The background of the theme in the middle, which fades into the next one half-way to it. */
export const CrossFadeGradient = memo((row: Props) => (
  <View style={[StyleSheet.absoluteFill, styles.background]} pointerEvents="none">
    {THEMES.map((theme, index) => (
      <Gradient key={theme} theme={theme} index={index} {...row} />
    ))}
  </View>
));

function Gradient({ theme, index, scrollX, itemWidth }: Props & { theme: CameraTheme; index: number }) {
  const isNear = useIsNear(index, scrollX, itemWidth);
  // At a width of 260, item 1 counts as the middle from 130 up to, but not including, 390. The
  // result changes only at those borders, so the 300 ms fade starts there and not at each frame of
  // a drag.
  const isInMiddle = useDerivedValue(
    () => Math.round(scrollX.value / itemWidth) === index,
    [index, itemWidth],
  );
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isInMiddle.value ? 1 : 0, FADE) }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fade]}>
      {isNear && <ThemeGradient gradient={cameraThemeValues[theme].backgroundGradient} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ background: { opacity: 0.5, overflow: 'hidden' } });
