/*
 * Fades stacked screens in and out by opacity alone, with the children staying mounted throughout.
 * Transparent content could still take touches, so a gate opens and closes with the focus.
 */
import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { TouchGate } from '../../native/TouchGate';
import { holdPresses } from '../../ui/presses/presses';

const FADE = { duration: 120 };

interface Props {
  isFocused: boolean;
  children: ReactNode;
}

/** One of the screens that lie on each other. It keeps its place while another one shows. */
export function FadeOutOnBlur({ isFocused, children }: Props) {
  // A layout effect runs before the paint, so presses are held before the newly focused screen
  // begins to show.
  useLayoutEffect(() => {
    if (isFocused) holdPresses();
  }, [isFocused]);
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isFocused ? 1 : 0, FADE) }), [isFocused]);
  return (
    <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, fade]}>
      <TouchGate open={isFocused} style={StyleSheet.absoluteFill}>
        {children}
      </TouchGate>
    </Animated.View>
  );
}
