import type { ReactNode } from 'react';
import {
  type GestureResponderEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { NAV_BAR_HEIGHT } from '../../../navigation/navBarMetrics';
import { Ripple, useRipple } from '../../../ui/buttons/Ripple';
import { usePressTilt } from '../../../ui/buttons/usePressTilt';
import { fireHaptic } from '../fireHaptic';
import { PRESSED_SCALE } from './press';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

const GIVE = { scale: PRESSED_SCALE, tilt: 12, perspective: 240 };
const SIZE = { width: NAV_BAR_HEIGHT, height: NAV_BAR_HEIGHT };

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
  const tilt = usePressTilt(GIVE);
  const ripple = useRipple(400);

  const handlePressIn = (event: GestureResponderEvent) => {
    tilt.press(event, SIZE);
    ripple.start(event.nativeEvent.locationX, event.nativeEvent.locationY);
  };
  return (
    <AnimatedPressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPressIn={handlePressIn}
      onPressOut={tilt.release}
      onPress={() => {
        fireHaptic();
        onPress();
      }}
      style={[styles.button, style, tilt.style]}
    >
      {background}
      <Ripple motion={ripple.motion} diameter={2 * NAV_BAR_HEIGHT} maxOpacity={0.18} color={rippleColor} />
      {children}
    </AnimatedPressable>
  );
}

const styles = StyleSheet.create({ button: { overflow: 'hidden' } });
