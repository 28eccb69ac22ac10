import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '../colors';

const CIRCLE_RADIUS = 28;
const TOGGLE_PADDING = 3;
const TRAVEL = CIRCLE_RADIUS - 2 * TOGGLE_PADDING;

interface Props {
  value: boolean;
  onToggle: () => void;
  disabled?: boolean;
  accessibilityLabel?: string;
}

/** A switch. It shows what its owner says, and never moves by itself. */
export function ToggleButton({ value, onToggle, disabled = false, accessibilityLabel }: Props) {
  const position = useDerivedValue(() => withTiming(value ? 1 : 0), [value]);
  const track = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(position.value, [0, 1], [colors.WHITE10, colors.YELLOW]),
  }));
  const knob = useAnimatedStyle(() => ({ transform: [{ translateX: position.value * TRAVEL }] }));
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={value}
      disabled={disabled}
      onPress={onToggle}
    >
      <Animated.View style={[styles.track, track]}>
        <Animated.View style={[styles.knob, knob]} />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: { width: 56, height: 34, borderRadius: 24, padding: TOGGLE_PADDING },
  knob: {
    width: CIRCLE_RADIUS,
    height: CIRCLE_RADIUS,
    borderRadius: CIRCLE_RADIUS,
    backgroundColor: colors.WHITE,
    boxShadow: '0 12px 16px rgba(0, 0, 0, 0.58)',
  },
});
