/*
 * Draws the focus ring from three shared values of the focus, so that it moves and fades without
 * rendering.
 */
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import type { Focus } from './useFocus';

const DIAMETER = 48;

/** A ring that closes in on the point to which the camera focuses. */
export function FocusIndicator({ focus: { position, visibility, progress } }: { focus: Focus }) {
  // Moving by half the diameter puts the centre on the point: for x = 100 the left edge is at 76.
  // Progress 1 gives three times the size, 144, and progress 0 the plain 48. The shift must stay
  // before the scale, or it would be scaled too.
  const style = useAnimatedStyle(() => ({
    opacity: 0.8 * visibility.value,
    transform: [
      { translateX: position.value.x - DIAMETER / 2 },
      { translateY: position.value.y - DIAMETER / 2 },
      { scale: 1 + 2 * progress.value },
    ],
  }));
  return <Animated.View pointerEvents="none" style={[styles.ring, style]} />;
}

const styles = StyleSheet.create({
  ring: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    borderWidth: 2,
    borderColor: colors.WHITE,
  },
});
