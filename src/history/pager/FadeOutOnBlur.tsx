import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

const FADE = { duration: 120 };

interface Props {
  isFocused: boolean;
  children: ReactNode;
}

/** One of the screens that lie on each other. It keeps its place while another one shows. */
export function FadeOutOnBlur({ isFocused, children }: Props) {
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isFocused ? 1 : 0, FADE) }), [isFocused]);
  return (
    <Animated.View
      aria-hidden={!isFocused}
      style={[StyleSheet.absoluteFill, isFocused ? styles.focused : styles.blurred, fade]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  focused: { pointerEvents: 'auto' },
  blurred: { pointerEvents: 'none' },
});
