import { type ReactNode, useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

const DISTANCE = 64;
const SPRING = { damping: 20, stiffness: 240, mass: 1 };

interface Props {
  isAside: boolean;
  isSelf: boolean;
  children: ReactNode;
}

/** Makes room for the moment behind a text, which comes flying back into its place. */
export function MovingAside({ isAside, isSelf, children }: Props) {
  const shift = useSharedValue(0);
  useEffect(() => {
    shift.value = withSpring(isAside ? 1 : 0, SPRING);
  }, [shift, isAside]);
  const direction = isSelf ? -DISTANCE : DISTANCE;
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: direction * shift.value }] }));
  return <Animated.View style={moved}>{children}</Animated.View>;
}
