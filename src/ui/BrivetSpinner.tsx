import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { BrivetVectorDrawable } from './icons/VectorDrawable';

/** Turns once a second, and comes to rest after 200 turns so that a forgotten one costs nothing. */
export function BrivetSpinner({ size = 32 }: { size?: number }) {
  const rotation = useSharedValue(0);
  useEffect(() => {
    rotation.value = withRepeat(withTiming(360, { duration: 1000, easing: Easing.linear }), 200);
    return () => cancelAnimation(rotation);
  }, [rotation]);
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.value}deg` }] }));
  return (
    <Animated.View style={turn}>
      <BrivetVectorDrawable resourceName="img_spinner" style={{ width: size, height: size }} />
    </Animated.View>
  );
}
