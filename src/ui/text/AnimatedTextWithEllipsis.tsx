import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

/** One line, cut at the end with an ellipsis, that takes animated styles and layout transitions. */
export function AnimatedTextWithEllipsis({ style, ...text }: ComponentProps<typeof Animated.Text>) {
  return <Animated.Text {...text} numberOfLines={1} ellipsizeMode="tail" style={[styles.text, style]} />;
}

const styles = StyleSheet.create({ text: { includeFontPadding: false } });
