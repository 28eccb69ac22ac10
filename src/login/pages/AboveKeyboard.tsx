/*
 * Wraps a page in a container whose height springs to its new value when the keyboard comes or
 * goes.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { useDimensions } from '../../ui/useDimensions';

const SPRING = { damping: 100, mass: 1, stiffness: 500 };
const SHARE_ABOVE_KEYBOARD = 0.65;

interface Props {
  keyboardBeingShown: boolean;
  children: ReactNode;
}

/** Fills the screen, or what a keyboard leaves of it. */
export function AboveKeyboard({ keyboardBeingShown, children }: Props) {
  const { appHeight } = useDimensions();
  // With an app height of 800 the page gets 520 while the keyboard is shown, and 800 otherwise.
  const height = appHeight * (keyboardBeingShown ? SHARE_ABOVE_KEYBOARD : 1);
  const animatedHeight = useAnimatedStyle(() => ({ height: withSpring(height, SPRING) }), [height]);
  return <Animated.View style={[styles.page, animatedHeight]}>{children}</Animated.View>;
}

/**
 * The cap keeps the page within its parent when that is lower than the app height.
 */
const styles = StyleSheet.create({ page: { maxHeight: '100%' } });
