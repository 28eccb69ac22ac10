/*
 * Wraps any content in a pressable radio button with a check mark, and shrinks it while a finger
 * is down. It keeps no selection: the parent passes `isSelected` and changes it in answer to
 * `onPress`.
 */
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Checkbox } from '../../ui/buttons/Checkbox';

const PRESS = { duration: 100 };

interface Props {
  accessibilityLabel: string;
  isSelected: boolean;
  isDisabled?: boolean;
  onPress: () => void;
  markSize: number;
  gap: number;
  /** What is picked with it. */
  children: ReactNode;
}

/** One of several things of which one is picked, with its mark below it. */
export function PickCell({ accessibilityLabel, isSelected, isDisabled, onPress, ...look }: Props) {
  const scale = useSharedValue(1);
  // Reads the shared value in a worklet, so the press animates without a render of the cell.
  const pressStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  // Pressing in goes to 0.9 and letting go returns to 1, 100 ms each way.
  const scaleTo = (size: number) => {
    scale.value = withTiming(size, PRESS);
  };
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      accessibilityLabel={accessibilityLabel}
      disabled={isDisabled}
      onPressIn={() => scaleTo(0.9)}
      onPressOut={() => scaleTo(1)}
      onPress={onPress}
    >
      <Animated.View style={[{ alignItems: 'center', gap: look.gap }, pressStyle]}>
        {look.children}
        <Checkbox checked={isSelected} size={look.markSize} pointerEvents="none" aria-hidden />
      </Animated.View>
    </Pressable>
  );
}
