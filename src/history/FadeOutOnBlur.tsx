import { useCardAnimation } from '@react-navigation/stack';
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';

/** Fades a screen out in the first half of the next one's coming. */
export function FadeOutOnBlur({ children }: { children: ReactNode }) {
  const { next } = useCardAnimation();
  const opacity = next?.progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0, 0] }) ?? 1;
  return <Animated.View style={[styles.fill, { opacity }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
