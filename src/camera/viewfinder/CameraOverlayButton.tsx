/*
 * Draws a small round button with haptic feedback that fades in when it is mounted. Only its
 * content turns with the device orientation; the round background needs no turning.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { useDeviceOrientationRotationStyle } from './DeviceOrientationProvider';

interface Props {
  /**
   * Read out by screen readers, since the content may be a mere icon.
   */
  label: string;
  /** Of a button that switches something on and off. */
  isOn?: boolean;
  onPress(): void;
  children: ReactNode;
}

/** A round button on the viewfinder. What it shows stays upright when the phone is turned. */
export function CameraOverlayButton({ label, isOn, onPress, children }: Props) {
  // Leaving isOn out gives a plain button, while false gives a switch that is off, so the two are
  // not interchangeable.
  return (
    <Animated.View entering={FadeIn}>
      <HapticPressable
        withHapticFeedback
        accessibilityRole={isOn === undefined ? 'button' : 'switch'}
        aria-checked={isOn}
        accessibilityLabel={label}
        onPress={onPress}
        style={styles.button}
      >
        <Animated.View style={[styles.content, useDeviceOrientationRotationStyle()]}>
          {children}
        </Animated.View>
      </HapticPressable>
    </Animated.View>
  );
}

/**
 * A radius of 17 makes the square of 34 a circle. The content square of 24 has a diagonal of about
 * 33.9, so it stays inside the circle at every angle.
 */
const styles = StyleSheet.create({
  button: {
    width: 34,
    height: 34,
    borderRadius: 17,
    backgroundColor: colors.BLACK20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { width: 24, height: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
