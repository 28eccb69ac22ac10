/*
 * Wraps its content in a view that trembles while rumbleIsActive is set. The effect starts the
 * shaking and the vibration together, and its cleanup ends both, when the flag falls as well as on
 * unmount.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { startVibration, stopVibration } from '../../native/haptics';
import { useReactions } from '../../reactions/ReactionsProvider';

/**
 * Each offset takes 10 ms, so four make a 40 ms round, and -1 repeats it without end. The lists
 * end on 0, where the shaking sets out from at rest, so the rounds join without a jump.
 */
const shake = (...offsets: number[]) =>
  withRepeat(withSequence(...offsets.map((offset) => withTiming(offset, { duration: 10 }))), -1);

/** Shakes all it holds, and the phone, while somebody charges up a reaction. */
export function RumbleView({ children }: { children: ReactNode }) {
  const rumbleIsActive = useReactions((reactions) => reactions.rumbleIsActive);
  const x = useSharedValue(0);
  const y = useSharedValue(0);

  useEffect(() => {
    if (!rumbleIsActive) return;
    x.value = shake(3, -3, 3, 0);
    y.value = shake(-3, 3, 0, 0);
    startVibration();
    // The endless repeat stops only because a new animation is assigned to the same value; this
    // one also glides back to 0.
    return () => {
      stopVibration();
      x.value = withTiming(0, { duration: 100 });
      y.value = withTiming(0, { duration: 100 });
    };
  }, [rumbleIsActive, x, y]);

  const shaken = useAnimatedStyle(() => ({ transform: [{ translateX: x.value }, { translateY: y.value }] }));
  return <Animated.View style={[styles.fill, shaken]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
