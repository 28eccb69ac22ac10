/*
 * Lays its children in the middle and draws two stacked discs over them, a gradient and a spinner,
 * seen only through a ring-shaped mask. The mask stands still while the discs scale, fade and turn
 * beneath it by the motion's shared values. Touches pass through the masked layer.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { MaskedView } from '../../native/MaskedView';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { CAPTURE_BUTTON_BORDER_RATIO } from './captureButtonConstants';
import type { CaptureButtonMotion } from './captureButtonMotion';

interface Props {
  buttonSize: number;
  motion: CaptureButtonMotion;
  /** Lies within the ring. */
  children: ReactNode;
}

/** The shutter's golden ring, which pulses while the camera is at work and spins while it finishes. */
export function OuterRing({ buttonSize, motion, children }: Props) {
  const { captureButtonBorderGradient: gradient } = useCameraThemeProps();
  const { ringScale, ringOpacity, ringFade, spinnerOpacity, spinnerRotation } = motion;
  // The product lets the pulse go on during the fade: a pulse at 0.4 with the fade at 0.5 gives
  // 0.2, and a full fade hides the ring wherever the pulse stands.
  const ringStyle = useAnimatedStyle(() => ({
    opacity: ringOpacity.value * (1 - ringFade.value),
    transform: [{ scale: ringScale.value }],
  }));
  // The two opacities add up to 1, so the gradient gives way to the spinner as it appears: 0.25 of
  // one leaves 0.75 of the other.
  const gradientStyle = useAnimatedStyle(() => ({ opacity: 1 - spinnerOpacity.value }));
  const spinnerStyle = useAnimatedStyle(() => ({
    opacity: spinnerOpacity.value,
    transform: [{ rotate: `${spinnerRotation.value}deg` }],
  }));

  // The mask is wider than the ring at rest, so that there is room for it to grow.
  const side = 1.2 * buttonSize;
  // For a button of 100, the mask is 120 wide with a border of about 14.2, which leaves a hole of
  // about 91.6. The discs are 83% of 120, or 99.6, so a band of 4 shows at rest. At the pulse's
  // 1.08 they reach about 107.6 and the band is 8: the ring thickens outwards while its inner edge
  // stays.
  const borderWidth = 3.1 * CAPTURE_BUTTON_BORDER_RATIO * buttonSize;
  // The negative offset centres the wider mask on the button: (100 - 120) / 2 = -10 on each side.
  const area = { width: side, height: side, top: (buttonSize - side) / 2, left: (buttonSize - side) / 2 };
  return (
    <View style={{ width: buttonSize, height: buttonSize }}>
      <View style={styles.center}>{children}</View>
      <MaskedView
        pointerEvents="none"
        style={[styles.area, area]}
        maskElement={<View style={[styles.mask, { borderWidth }]} />}
      >
        <Animated.View style={[StyleSheet.absoluteFill, ringStyle]}>
          <Animated.View style={[styles.center, gradientStyle]}>
            <LinearGradient
              colors={gradient.colors}
              start={gradient.startPoint}
              end={gradient.endPoint}
              style={styles.disc}
            />
          </Animated.View>
          <Animated.View style={[styles.center, spinnerStyle]}>
            <BrivetVectorDrawable
              resourceName="img_capture_spinner"
              style={[styles.disc, { tintColor: gradient.colors[0] }]}
            />
          </Animated.View>
        </Animated.View>
      </MaskedView>
    </View>
  );
}

const styles = StyleSheet.create({
  center: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  area: { position: 'absolute' },
  mask: { flex: 1, borderRadius: 999, borderColor: 'black' },
  disc: { width: '83%', height: '83%', borderRadius: 999 },
});
