import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, type WithSpringConfig, withSpring } from 'react-native-reanimated';

/**
 * Lets a view that has just come swell into its place; one that was there before just stands there. Use this instead
 * of a `Keyframe` as `entering`: a moment after such a one, browsers nail the view to where it stood, and it no longer
 * moves with what is around it.
 */
export function usePopIn(isNew: boolean, spring: WithSpringConfig) {
  const size = useSharedValue(isNew ? 0 : 1);
  useEffect(() => {
    if (size.value !== 1) size.value = withSpring(1, spring);
  }, [size, spring]);
  return useAnimatedStyle(() => ({
    opacity: Math.min(1, size.value),
    transform: [{ scale: size.value }],
  }));
}
