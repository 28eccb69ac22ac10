/*
 * Draws the floating tab bar and decides when it can be seen and touched. The outer component
 * wraps insets, surface scale and fades around one constant `bar` element, so hiding the bar
 * doesn't render its contents again. Inside, presses on the segments and the shutter feed one
 * shared press state and one ripple. On the history page a single factor crossfades the home icon,
 * in both its copies, with the shutter that lies over it.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { t } from '../../../i18n/t';
import {
  useNavBarOpacity,
  useNavBarScale,
  useScrollToCamera,
  useSurfaceScale,
} from '../../../navigation/HomeTabsChrome';
import { NAV_BAR_HEIGHT, NAV_BAR_VERTICAL_MARGIN } from '../../../navigation/navBarMetrics';
import { logNavigationEntryPointTapped } from '../../../telemetry/events/app';
import { Ripple, useRipple } from '../../../ui/buttons/Ripple';
import { useDimensions } from '../../../ui/useDimensions';
import { ChromeSurfaceBackground } from '../ChromeSurfaceBackground';
import { fireHaptic } from '../fireHaptic';
import { MotionGate } from '../MotionGate';
import { navTabs, SEGMENT_HEIGHT, SEGMENT_WIDTH } from '../navTabs';
import { useCaptureDim } from '../useCaptureDim';
import { useFade } from '../useFade';
import { useHistoryZoomFade } from '../useHistoryZoomFade';
import { ChatBadge } from './ChatBadge';
import { MiniShutterButton } from './MiniShutterButton';
import { NavIsland } from './NavIsland';
import { NavSegments } from './NavSegments';
import { useBarPress } from './useBarPress';
import { useHistoryHomeFactor } from './useHistoryHomeFactor';
import { useUnreadConversationsCount } from './useUnreadConversationsCount';

/**
 * The space left around the segments, equal on all sides, which is why the bar's width counts it
 * twice. A bar 60 high with segments of 50 would get 5.
 */
const PADDING = (NAV_BAR_HEIGHT - SEGMENT_HEIGHT) / 2;
const BAR_WIDTH = SEGMENT_WIDTH * navTabs.length + 2 * PADDING;
const HIDDEN_SCALE = 0.8;
const SHUTTER_MIN_SCALE = 0.8;
/** Covers the bar from wherever it starts. */
const RIPPLE_DIAMETER = 2 * Math.ceil(Math.hypot(BAR_WIDTH, NAV_BAR_HEIGHT));

/** The only switch between the tabs: a pill that floats above the bottom edge. */
export const FloatingNavBar = memo(function FloatingNavBar({ hidden }: { hidden: boolean }) {
  // `insets` is used as a style: its keys become the edges of the absolute layer and override the
  // zeros in `layer` where both name a side.
  const { insets } = useDimensions();
  const { containerStyle, isFullyShown } = useBarVisibility(hidden);
  const surfaceScale = useSurfaceScale();
  const surfaceStyle = useAnimatedStyle(() => ({ transform: [{ scale: surfaceScale.value }] }));
  return (
    <Animated.View pointerEvents="box-none" style={[styles.layer, insets, surfaceStyle]}>
      <Animated.View pointerEvents="box-none" style={containerStyle}>
        <MotionGate isOpen={isFullyShown} isOpenAtFirst={!hidden} style={styles.container}>
          {bar}
        </MotionGate>
      </Animated.View>
    </Animated.View>
  );
});

/**
 * Later children lie over earlier ones: surface, ripple, segments, island, shutter, badge. The
 * island and the badge take no touches, so presses reach the segments beneath them.
 */
function Bar() {
  const scrollToCamera = useScrollToCamera();
  const press = useBarPress();
  const ripple = useRipple(500);
  const { homeIconStyle, shutterStyle, showsShutter } = useShutterCrossfade();

  const returnToCamera = () => {
    fireHaptic();
    logNavigationEntryPointTapped('camera');
    scrollToCamera();
  };

  return (
    <Animated.View style={[styles.bar, press.style]}>
      <ChromeSurfaceBackground />
      <Ripple motion={ripple.motion} diameter={RIPPLE_DIAMETER} maxOpacity={0.15} />
      <View style={styles.content}>
        <View role="tablist" style={styles.content}>
          <NavSegments
            press={press.segmentPress}
            homeIconStyle={homeIconStyle}
            onPressIn={(index, x, y) => {
              // `x` counts from the segment's own left edge, so the widths before it are added to
              // get the place in the row: 10 in segment 2 becomes 2 * SEGMENT_WIDTH + 10.
              press.pressSegment(index);
              ripple.start(index * SEGMENT_WIDTH + x, y);
            }}
            onPressOut={press.release}
          />
        </View>
        <NavIsland press={press.segmentPress} historyFadeStyle={homeIconStyle} />
        <MotionGate isOpen={showsShutter} isOpenAtFirst={false} style={styles.shutter}>
          <Animated.View pointerEvents="box-none" style={[styles.segment, shutterStyle]}>
            <MiniShutterButton
              size={36}
              outerRingWidth={3}
              innerRingWidth={3}
              accessibilityLabel={t('camera')}
              onPressIn={() => {
                // The shutter has no finger position to pass on, so its ripple starts from the
                // centre of the second segment: one whole width plus half of the next.
                press.pressBar();
                ripple.start(SEGMENT_WIDTH * 1.5, SEGMENT_HEIGHT / 2);
              }}
              onPressOut={press.release}
              onPress={returnToCamera}
            />
          </Animated.View>
        </MotionGate>
        <View style={[styles.segment, styles.badge]}>
          <UnreadConversations />
        </View>
      </View>
    </Animated.View>
  );
}

/** Always the same element: React doesn't draw it again when the bar comes and goes. */
const bar = <Bar />;

/** Draws again with each message, which the bar around it does not. */
function UnreadConversations() {
  const count = useUnreadConversationsCount();
  // The comparison yields false at zero. A bare `count &&` would yield the number 0, which React
  // Native can't render outside a text.
  return count > 0 && <ChatBadge count={count} />;
}

/** Takes the bar away and brings it back. Anything less than the whole bar takes no touches. */
function useBarVisibility(hidden: boolean) {
  const visibility = useFade(!hidden);
  const captureDim = useCaptureDim(useNavBarOpacity());
  const navBarScale = useNavBarScale();
  const zoomFade = useHistoryZoomFade();

  // The scale is a shared value from the chrome's hook, so this animates it for whoever reads it
  // there. The effect also runs on mount, which takes a bar that starts hidden to 0.8.
  useEffect(() => {
    navBarScale.value = withTiming(hidden ? HIDDEN_SCALE : 1, { duration: 200 });
  }, [hidden, navBarScale]);

  // The factors multiply, so either can dim the bar: full visibility with a capture dim of 0.4
  // gives 0.4. The gate below stays closed until the product reaches 1.
  const opacity = useDerivedValue(() => visibility.value * captureDim.value);
  const containerStyle = useAnimatedStyle(() => ({ opacity: opacity.value * zoomFade.value }));
  const isFullyShown = useDerivedValue(() => opacity.value >= 1);
  return { containerStyle, isFullyShown };
}

/** On the history page the home icon turns into a shutter that leads back to the camera. */
function useShutterCrossfade() {
  const factor = useHistoryHomeFactor();
  // Factor 0 is the plain home icon, 1 the full shutter. At 0.25 the icon has opacity 0.75 and
  // scale 0.95, the shutter 0.25 and 0.85. Only the opacities are clamped, so a factor beyond 0 to
  // 1 still moves the scales.
  const homeIconStyle = useAnimatedStyle(() => ({
    opacity: Math.min(Math.max(1 - factor.value, 0), 1),
    transform: [{ scale: 1 + (SHUTTER_MIN_SCALE - 1) * factor.value }],
  }));
  const shutterStyle = useAnimatedStyle(() => ({
    opacity: Math.min(Math.max(factor.value, 0), 1),
    transform: [{ scale: SHUTTER_MIN_SCALE + (1 - SHUTTER_MIN_SCALE) * factor.value }],
  }));
  // Past the midpoint the shutter takes the press; up to and including 0.5 its gate is closed and
  // the home segment beneath gets it.
  const showsShutter = useDerivedValue(() => factor.value > 0.5);
  return { homeIconStyle, shutterStyle, showsShutter };
}

/**
 * `shutter` and `badge` are placed in whole segment widths from the row's left edge, over the
 * second and third segments. They depend on the order of `navTabs`. The bar's hidden overflow cuts
 * the ripple, which is larger than the bar, to the pill's shape.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', left: 0, right: 0, justifyContent: 'flex-end' },
  container: { alignItems: 'center', marginBottom: NAV_BAR_VERTICAL_MARGIN },
  bar: { height: NAV_BAR_HEIGHT, padding: PADDING, borderRadius: NAV_BAR_HEIGHT / 2, overflow: 'hidden' },
  content: { flexDirection: 'row' },
  segment: {
    width: SEGMENT_WIDTH,
    height: SEGMENT_HEIGHT,
    borderRadius: SEGMENT_HEIGHT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  shutter: { position: 'absolute', left: SEGMENT_WIDTH },
  badge: {
    position: 'absolute',
    left: 2 * SEGMENT_WIDTH,
    transform: [{ translateX: 12.5 }, { translateY: -10 }],
    pointerEvents: 'none',
  },
});
