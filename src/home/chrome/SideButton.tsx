/*
 * Gives a pressable that answers a touch with a spring, a tilt and a ripple. Pressing in reads
 * where the finger landed and sends it to both the tilt and the ripple; letting go springs scale
 * and tilt back to rest. The motion lives in shared values, so a press doesn't render the button
 * again.
 */
import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { NAV_BAR_HEIGHT } from '../../navigation/navBarMetrics';
import { fireHaptic } from './fireHaptic';
import { PRESS_SPRING, PRESSED_SCALE } from './press';
import { Ripple, useRipple } from './Ripple';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/**
 * Tilts are in degrees, and HALF is the middle of a button as wide and high as the nav bar. A
 * caller's style giving another size would shift the point that counts as the centre.
 */
const PERSPECTIVE = 240;
const MAX_TILT = 12;
const HALF = NAV_BAR_HEIGHT / 2;

/** From -1 at one edge to 1 at the other. */
const offCentre = (touch: number) => Math.min(Math.max((touch - HALF) / HALF, -1), 1);

interface Props {
  onPress: () => void;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
  rippleColor?: string;
  /** Drawn beneath the ripple and the content. */
  background?: ReactNode;
  children?: ReactNode;
}

/** A round button beside the nav bar: it sinks and tips to where the finger lands. */
export function SideButton({ onPress, accessibilityLabel, style, rippleColor, background, children }: Props) {
  const pressScale = useSharedValue(1);
  const tiltX = useSharedValue(0);
  const tiltY = useSharedValue(0);
  const ripple = useRipple(400);

  const tip = (scale: number, x: number, y: number) => {
    pressScale.value = withSpring(scale, PRESS_SPRING);
    tiltX.value = withSpring(x, PRESS_SPRING);
    tiltY.value = withSpring(y, PRESS_SPRING);
  };
  // The axes cross over: the height of the touch turns the button about X, its sideways place
  // about Y. A touch in the middle of the top edge gives offCentre -1 and 0, so tiltX goes to 12
  // and tiltY stays 0.
  const handlePressIn = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => {
    tip(PRESSED_SCALE, -MAX_TILT * offCentre(locationY), MAX_TILT * offCentre(locationX));
    ripple.start(locationX, locationY);
  };
  // The perspective has to come first, or the rotations after it would look flat.
  const tipped = useAnimatedStyle(() => ({
    transform: [
      { perspective: PERSPECTIVE },
      { scale: pressScale.value },
      { rotateX: `${tiltX.value}deg` },
      { rotateY: `${tiltY.value}deg` },
    ],
  }));

  return (
    <AnimatedPressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPressIn={handlePressIn}
      onPressOut={() => tip(1, 0, 0)}
      onPress={() => {
        // Tied to the completed press, so a finger that slides off before letting go gives no tap.
        fireHaptic();
        onPress();
      }}
      style={[styles.button, style, tipped]}
    >
      {background}
      <Ripple motion={ripple.motion} diameter={2 * NAV_BAR_HEIGHT} maxOpacity={0.18} color={rippleColor} />
      {children}
    </AnimatedPressable>
  );
}

/**
 * Cuts the ripple and the background to the rounded shape that the caller's style gives.
 */
const styles = StyleSheet.create({ button: { overflow: 'hidden' } });
