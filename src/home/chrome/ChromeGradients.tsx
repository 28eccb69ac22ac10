/*
 * Draws two dark bands, one from the top edge of the screen and one from the bottom, that take no
 * touches. ChromeGradients fades each band as a whole, for captures, zooming and hiding, while
 * Band inside it fades the gradient by pager position and history progress. The two levels are
 * nested views, so their opacities multiply and neither needs to know of the other.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import Reanimated, { useAnimatedStyle } from 'react-native-reanimated';
import {
  useNavBarOpacity,
  useReplyDimOpacity,
  useTopLevelHeaderOpacity,
} from '../../navigation/HomeTabsChrome';
import { NAV_BAR_RESERVED_HEIGHT } from '../../navigation/navBarMetrics';
import { useDimensions } from '../../ui/useDimensions';
import { getChromeGradientStops } from './getChromeGradientStops';
import { useCaptureDim } from './useCaptureDim';
import { useFade } from './useFade';
import { useHistoryProgress } from './useHistoryProgress';
import { useHistoryZoomFade } from './useHistoryZoomFade';
import { usePagerInterpolation } from './usePagerInterpolation';

/**
 * Worked out once when the module loads, so Band gets the same colour arrays on each render and
 * its memo holds.
 */
const { topColors, bottomColors, locations } = getChromeGradientStops();

/** Keeps the header and the nav bar readable: dark edges everywhere but over the camera. */
export const ChromeGradients = memo(function ChromeGradients({ hidden }: { hidden: boolean }) {
  const { insets, headerHeight } = useDimensions();
  const barDim = useCaptureDim(useNavBarOpacity());
  const headerDim = useCaptureDim(useTopLevelHeaderOpacity());
  const replyDimOpacity = useReplyDimOpacity();
  const zoomFade = useHistoryZoomFade();
  const visibility = useFade(!hidden);

  // A product, so a single factor at 0 hides the band whatever the others say: 0.5 for the capture
  // and 0.5 for the reply leave 0.25.
  const top = useAnimatedStyle(() => ({
    opacity: headerDim.value * replyDimOpacity.value * zoomFade.value * visibility.value,
  }));
  // Leaves out the reply's dimming, so a reply dims the upper band but not the lower one.
  const bottom = useAnimatedStyle(() => ({ opacity: barDim.value * zoomFade.value * visibility.value }));

  return (
    <>
      <Reanimated.View
        pointerEvents="none"
        style={[styles.band, { top: 0, height: insets.top + headerHeight }, top]}
      >
        <Band colors={topColors} />
      </Reanimated.View>
      <Reanimated.View
        pointerEvents="none"
        style={[styles.band, { bottom: 0, height: insets.bottom + 2 * NAV_BAR_RESERVED_HEIGHT }, bottom]}
      >
        <Band colors={bottomColors} />
      </Reanimated.View>
    </>
  );
});

/**
 * Pager positions: 1 is the home tab, 0 and 2 are its neighbours. The two opacity lists mirror
 * each other, so halfway between tabs, at 0.5, both layers stand at 0.5.
 */
const POSITIONS = [0, 1, 2];
const ON_SIDE_TABS = [1, 0, 1];
const ON_HOME = [0, 1, 0];

/** Full on the side tabs; on the home tab it comes with the history. */
const Band = memo(function Band({ colors }: { colors: typeof topColors }) {
  // The history counts only within the home layer. On the home tab with a progress of 0.4 the band
  // shows at 0.4; on a side tab the other layer shows it in full, whatever the progress.
  const progress = useHistoryProgress();
  const inHistory = useAnimatedStyle(() => ({ opacity: progress.value }));
  const onSideTabs = { opacity: usePagerInterpolation(POSITIONS, ON_SIDE_TABS) };
  const onHome = { opacity: usePagerInterpolation(POSITIONS, ON_HOME) };
  const gradient = <LinearGradient colors={colors} locations={locations} style={styles.fill} />;
  return (
    <>
      <Animated.View style={[styles.fill, onSideTabs]}>{gradient}</Animated.View>
      <Animated.View style={[styles.fill, onHome]}>
        <Reanimated.View style={[styles.fill, inHistory]}>{gradient}</Reanimated.View>
      </Animated.View>
    </>
  );
});

const styles = StyleSheet.create({
  band: { position: 'absolute', left: 0, right: 0 },
  fill: StyleSheet.absoluteFill,
});
