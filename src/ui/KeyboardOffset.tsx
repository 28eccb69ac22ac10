import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useKeyboardMovement } from '../native/keyboard';
import { useDimensions } from './useDimensions';

interface Props {
  /** Jumps to the keyboard's final height as soon as it starts to move. */
  disableTransition?: boolean;
}

/** Put last in a column, it lifts everything above it over the keyboard, or over the navigation bar. */
export function KeyboardOffset({ disableTransition = false }: Props) {
  const { bottom } = useDimensions().insets;
  const keyboardHeight = useSharedValue(0);
  useKeyboardMovement(
    {
      onStart: ({ height }) => {
        'worklet';
        if (disableTransition) keyboardHeight.value = height;
      },
      onMove: ({ height }) => {
        'worklet';
        if (!disableTransition) keyboardHeight.value = height;
      },
    },
    [disableTransition],
  );
  const animatedStyle = useAnimatedStyle(
    () => ({ height: Math.max(keyboardHeight.value, bottom) }),
    [bottom],
  );
  return <Animated.View style={[{ height: bottom }, animatedStyle]} />;
}
