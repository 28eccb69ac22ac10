import { type ReactNode, useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

const DISTANCE = 24;
const SPRING = { damping: 22, stiffness: 320, mass: 1 };

/** Brings a message up from below. A `Keyframe` would leave it lying over the next one in browsers: see `usePopIn`. */
export function Rising({ children }: { children: ReactNode }) {
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withSpring(1, SPRING);
  }, [progress]);
  const risen = useAnimatedStyle(() => ({
    opacity: Math.min(1, progress.value),
    transform: [{ translateY: DISTANCE * (1 - progress.value) }],
  }));
  return <Animated.View style={risen}>{children}</Animated.View>;
}
