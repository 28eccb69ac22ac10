/*
 * Stacks the arrow and the check mark on one spot and moves them by the motion's shared values
 * alone. The morph brings in the whole face, and the sub-state's progress then trades the arrow
 * for the check mark. It takes no touches, so presses go to the button around it.
 */
import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { SEND_ICON_RATIO } from './captureButtonConstants';
import { type CaptureButtonMotion, getPressScale } from './captureButtonMotion';

/** The arrow on the send button, and the check mark that takes its place. */
export function SendFace({ buttonSize, motion }: { buttonSize: number; motion: CaptureButtonMotion }) {
  const { accentLabel } = useCameraThemeProps();
  const { morph, sendProgress, checkmarkOpacity, checkmarkScale } = motion;
  // At morph 0 both opacity and scale are 0, which hides the face on the shutter. Fully morphed, a
  // depressed button gives 1 × 0.9.
  const faceStyle = useAnimatedStyle(() => ({
    opacity: morph.value,
    transform: [{ scale: morph.value * getPressScale(sendProgress.value) }],
  }));
  // The arrow stays whole up to the depressed state at 1 and is half gone at 1.5. Without the
  // clamp, progress 0 would give an opacity of 2.
  const arrowStyle = useAnimatedStyle(() => ({
    opacity: interpolate(sendProgress.value, [1, 2], [1, 0], 'clamp'),
  }));
  const checkmarkStyle = useAnimatedStyle(() => ({
    opacity: checkmarkOpacity.value,
    transform: [{ scale: checkmarkScale.value }],
  }));
  const arrowSize = buttonSize * SEND_ICON_RATIO;
  return (
    <Animated.View pointerEvents="none" style={[styles.layer, faceStyle]}>
      <Animated.View style={[styles.layer, styles.arrow, arrowStyle]}>
        <BrivetVectorDrawable
          resourceName="ic_send"
          style={{ width: arrowSize, height: arrowSize, tintColor: colors.WHITE }}
        />
      </Animated.View>
      <Animated.View style={[styles.layer, checkmarkStyle]}>
        <BrivetVectorDrawable
          resourceName="ic_checkmark"
          style={[styles.checkmark, { tintColor: accentLabel }]}
        />
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The arrow's layer still ends at the button's bottom edge, so a top of 4 lowers its centre by 2.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  arrow: { top: 4 },
  checkmark: { width: 32, height: 30.2 },
});
