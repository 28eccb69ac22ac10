import type { ReactNode } from 'react';
import { PixelRatio, Pressable, StyleSheet } from 'react-native';
import Animated, {
  FadeIn,
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '../../ui/colors';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** A face with some room around it, or two lines in large letters. */
export const ROW_HEIGHT = Math.max(79, 50 * PixelRatio.getFontScale());

interface Props {
  onPress: () => void;
  children: ReactNode;
}

/** A row that lights up under the finger. */
export function ConversationPressable({ onPress, children }: Props) {
  const light = useSharedValue(0);
  const lit = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(light.value, [0, 1], ['rgba(255, 255, 255, 0)', colors.WHITE10]),
  }));
  return (
    <AnimatedPressable
      accessibilityRole="button"
      entering={FadeIn}
      onPressIn={() => {
        light.value = withTiming(1, { duration: 125 });
      }}
      onPressOut={() => {
        light.value = withTiming(0, { duration: 200 });
      }}
      onPress={onPress}
      style={[styles.row, lit]}
    >
      {children}
    </AnimatedPressable>
  );
}

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 14, paddingHorizontal: 20 },
});
