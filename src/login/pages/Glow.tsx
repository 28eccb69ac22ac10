/*
 * Draws a soft amber ellipse and lets it glide down the screen when isLow is set. It is positioned
 * absolutely and ignores touches, so it affects neither the layout nor the presses of the pages.
 */
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withSpring } from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { useDimensions } from '../../ui/useDimensions';

const GLIDE = { damping: 20, mass: 1, stiffness: 40 };

/**
 * Without a fixed aspect ratio, the square drawing stretches to the width and height given to
 * SvgXml.
 */
const light = `<svg viewBox="0 0 100 100" preserveAspectRatio="none"><defs><radialGradient id="login-glow">
  <stop offset="0" stop-color="#FFB703" stop-opacity=".2"/><stop offset=".5" stop-color="#FFB703" stop-opacity=".07"/>
  <stop offset="1" stop-color="#FFB703" stop-opacity="0"/></radialGradient></defs>
  <ellipse cx="50" cy="50" rx="75" ry="50" fill="url(#login-glow)"/></svg>`;

/** Warm light behind the pages; it sinks to the bottom when somebody starts. */
export function Glow({ isLow }: { isLow: boolean }) {
  const { appWidth, appHeight } = useDimensions();
  // On a screen 800 high the light moves down by 496. It is 600 tall, so its upper 304 stay in
  // view.
  const glide = useAnimatedStyle(
    () => ({ transform: [{ translateY: withSpring(appHeight * (isLow ? 0.62 : 0), GLIDE) }] }),
    [appHeight, isLow],
  );
  return (
    <Animated.View pointerEvents="none" style={[styles.glow, glide]}>
      <SvgXml xml={light} width={appWidth} height={appHeight * 0.75} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ glow: { position: 'absolute', top: 0, left: 0 } });
