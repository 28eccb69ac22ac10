/*
 * Draws the switch between photo and video at the bottom of the viewfinder. A press only reports
 * the other type to the caller; the knob moves when that type comes back as a prop. The icons are
 * drawn twice, in white on the track and in dark inside the knob, and the inner copy moves against
 * the knob so that both copies stay on top of each other.
 */
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { t } from '../../i18n/t';
import { impact } from '../../native/haptics';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { HomeCameraType } from './cameraType';
import { useDeviceOrientationRotationStyle } from './DeviceOrientationProvider';
import { FadingOverlay } from './FadingOverlay';

/**
 * The knob travels 74 - 36 = 38. The second icon cell starts at 38 too, because the two cells of
 * knob size are pushed to the ends of the track.
 */
const TRACK_WIDTH = 74;
const KNOB_SIZE = 36;

interface ToggleProps {
  cameraType: HomeCameraType;
  onCameraTypeChange(type: HomeCameraType): void;
}

/**
 * Takes out the opacity for the fade and passes the rest on to the button.
 */
export function CameraToggleOverlay({ opacity, ...toggle }: ToggleProps & { opacity: SharedValue<number> }) {
  return (
    <FadingOverlay opacity={opacity} style={styles.bottom}>
      <CameraToggleButton {...toggle} />
    </FadingOverlay>
  );
}

/** Photo or video. The knob slides over the icons and shows the one under it in dark. */
function CameraToggleButton({ cameraType, onCameraTypeChange }: ToggleProps) {
  const { accent } = useCameraThemeProps();
  const position = cameraType === HomeCameraType.VIDEO ? 1 : 0;
  // Starts at the current type, so the knob doesn't slide when the switch first appears.
  const knobPosition = useSharedValue(position);
  // Follows the prop, so a change of type that doesn't come from a press moves the knob as well.
  // The 1.23 in the curve carries it slightly past its goal before it settles.
  useEffect(() => {
    knobPosition.value = withTiming(position, {
      duration: 400,
      easing: Easing.bezier(0.34, 1.23, 0.64, 1),
    });
  }, [knobPosition, position]);
  const knob = useAnimatedStyle(() => ({
    transform: [{ translateX: knobPosition.value * (TRACK_WIDTH - KNOB_SIZE) }],
  }));
  // The exact opposite of the knob's shift: at position 1 the knob is 38 to the right and its
  // icons 38 to the left, which leaves them in place on the screen. The knob's hidden overflow
  // cuts off the icon that isn't under it. Change both shifts together.
  const iconsInKnob = useAnimatedStyle(() => ({
    transform: [{ translateX: -knobPosition.value * (TRACK_WIDTH - KNOB_SIZE) }],
  }));

  const toggle = () => {
    if (androidHapticsEnabled()) impact('light');
    // Position 1 is video, so a press there asks for photo, and the other way round.
    onCameraTypeChange(position ? HomeCameraType.PHOTO : HomeCameraType.VIDEO);
  };
  return (
    <Pressable
      accessibilityRole="switch"
      accessibilityLabel={t('video')}
      aria-checked={position === 1}
      onPress={toggle}
      hitSlop={30}
      style={styles.track}
    >
      <Icons tintColor={colors.WHITE} />
      <Animated.View style={[styles.knob, { backgroundColor: accent }, knob]}>
        <Animated.View style={[styles.iconsInKnob, iconsInKnob]}>
          <Icons tintColor={colors.BRIVET_SECONDARY} />
        </Animated.View>
      </Animated.View>
    </Pressable>
  );
}

/**
 * Used for both copies, so their layout and rotation can't drift apart. Each icon turns within its
 * own cell; the row itself stays.
 */
function Icons({ tintColor }: { tintColor: string }) {
  const upright = useDeviceOrientationRotationStyle();
  return (
    <View style={styles.icons}>
      {(['ic_photo_camera', 'ic_videocam'] as const).map((icon) => (
        <Animated.View key={icon} style={[styles.iconCell, upright]}>
          <BrivetVectorDrawable resourceName={icon} style={[styles.icon, { tintColor }]} />
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: { position: 'absolute', bottom: 16, alignSelf: 'center' },
  track: {
    width: TRACK_WIDTH,
    height: KNOB_SIZE,
    borderRadius: KNOB_SIZE / 2,
    backgroundColor: colors.BLACK30,
  },
  knob: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: KNOB_SIZE,
    height: KNOB_SIZE,
    borderRadius: KNOB_SIZE / 2,
    elevation: 2,
    overflow: 'hidden',
  },
  iconsInKnob: { width: TRACK_WIDTH },
  icons: { width: TRACK_WIDTH, flexDirection: 'row', justifyContent: 'space-between' },
  iconCell: { width: KNOB_SIZE, height: KNOB_SIZE, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 17, height: 17 },
});
