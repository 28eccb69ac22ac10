/*
 * Draws a controlled checkbox whose look follows one animated number, `progress`, from 0 for
 * unchecked to 1 for checked. A tap does not move it; the box changes only once the caller passes
 * a new `checked`. Fill, border and mark all read that number, so they stay in step.
 */
import { useEffect } from 'react';
import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { colors } from '../colors';
import { checkMark } from '../icons/icons';

interface Props extends Omit<PressableProps, 'children'> {
  checked?: boolean;
  size?: number;
  shape?: 'circle' | 'square';
}

/** Shows the caller's yes or no; a tap only calls `onPress`. */
export function Checkbox({ checked = false, size = 24, shape = 'circle', ...pressable }: Props) {
  // Starts at the end that matches `checked`, so a box mounted as checked appears filled without
  // playing the animation.
  const progress = useSharedValue(checked ? 1 : 0);
  useEffect(() => {
    progress.value = withTiming(checked ? 1 : 0, { duration: 200 });
  }, [progress, checked]);

  // Halfway, at 0.5, the border is 1 wide and the mark stands at half opacity and 0.75 of its
  // size.
  const boxStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.value, [0, 1], ['transparent', colors.YELLOW]),
    borderWidth: interpolate(progress.value, [0, 1], [2, 0]),
    borderColor: interpolateColor(progress.value, [0, 1], [colors.WHITE20, 'transparent']),
  }));
  const markStyle = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ scale: interpolate(progress.value, [0, 1], [0.5, 1]) }],
  }));

  return (
    <Pressable role="checkbox" aria-checked={checked} {...pressable}>
      <Animated.View
        style={[
          styles.box,
          { width: size, height: size, borderRadius: size * (shape === 'circle' ? 0.5 : 0.25) },
          boxStyle,
        ]}
      >
        <Animated.View style={markStyle}>
          <SvgXml xml={checkMark} width={size * 0.5} height={size * 0.5} fill={colors.BACKGROUND} />
        </Animated.View>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
