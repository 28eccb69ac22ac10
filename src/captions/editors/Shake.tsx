/*
 * Wraps its children in a view that a parent can shake through a ref. One shared value drives it:
 * `animate` sets off a sequence on it, and the animated style turns it into degrees.
 */
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

export interface ShakeHandle {
  animate(): void;
}

interface Props {
  ref?: Ref<ShakeHandle>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * The middle of the range 0 to 1, which maps to -3 to 3 degrees, so 0.5 is no tilt.
 */
const UPRIGHT = 0.5;
const SPRING = { damping: 25, stiffness: 500, mass: 1 };

/** Shakes its head when told to: no more fits in here. */
export function Shake({ ref, style, children }: Props) {
  const tilt = useSharedValue(UPRIGHT);
  useImperativeHandle(ref, () => ({
    animate() {
      tilt.value = withSequence(
        withTiming(1, { duration: 50 }),
        withTiming(0, { duration: 50 }),
        withSpring(UPRIGHT, SPRING),
      );
    },
  }));
  const shake = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(tilt.value, [0, 1], [-3, 3])}deg` }],
  }));
  // `shake` comes last, so its transform wins over one in `style`.
  return <Animated.View style={[style, shake]}>{children}</Animated.View>;
}
