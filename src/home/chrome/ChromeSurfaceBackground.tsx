import { Animated, StyleSheet, View } from 'react-native';
import Reanimated, { useAnimatedStyle } from 'react-native-reanimated';
import { CameraTheme, useCameraTheme } from '../../ui/cameraThemes';
import { colors } from '../../ui/colors';
import { useHistoryProgress } from './useHistoryProgress';
import { usePagerInterpolation } from './usePagerInterpolation';

export const NAV_BAR_BACKGROUND = 'rgba(32, 31, 31, 0.92)';

/** What the floating bar and its round buttons are made of. The parent gives it its shape. */
export function ChromeSurfaceBackground() {
  const [theme] = useCameraTheme();
  return theme === CameraTheme.DefaultTheme ? <View style={[styles.fill, styles.grey]} /> : <Glass />;
}

const POSITIONS = [0, 1, 2];
const ON_SIDE_TABS = [1, 0, 1];

/** Lets a coloured camera page shine through, and turns grey on the way to every other page. */
function Glass() {
  const progress = useHistoryProgress();
  const towardsHistory = useAnimatedStyle(() => ({ opacity: progress.value }));
  const towardsSideTabs = { opacity: usePagerInterpolation(POSITIONS, ON_SIDE_TABS) };
  return (
    <>
      <View style={[styles.fill, styles.glass]} />
      <Reanimated.View style={[styles.fill, styles.grey, towardsHistory]} />
      <Animated.View style={[styles.fill, styles.grey, towardsSideTabs]} />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  grey: { backgroundColor: NAV_BAR_BACKGROUND },
  glass: { backgroundColor: colors.WHITE10 },
});
