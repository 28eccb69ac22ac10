import type { ReactNode } from 'react';
import { Animated } from 'react-native';

export type CenterScale = Animated.AnimatedInterpolation<number>;

/** Grows and shrinks its content about the middle. */
export function CenterScaleWrapper({ scale, children }: { scale: CenterScale; children: ReactNode }) {
  return <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>;
}
