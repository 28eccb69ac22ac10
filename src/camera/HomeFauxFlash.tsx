import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { colors } from '../ui/colors';

/** A white screen that lights the face in front of it. */
export const HomeFauxFlash = memo(function HomeFauxFlash({ opacity }: { opacity: SharedValue<number> }) {
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }));
  return <Animated.View pointerEvents="none" style={[styles.cover, style]} />;
});

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, backgroundColor: colors.WHITE },
});
