/*
 * Draws a still life of the catch-up screen in grey blocks, placed by the same geometry as the
 * real card stack so that nothing shifts when the cards take over. One shared value from
 * `usePulse` runs through all the blocks, and each `SkeletonBlock` turns it into a colour between
 * its two tones, so they brighten and darken in step. The first layout calls
 * `hideSplashForCatchUp`, and on unmounting the surface fades out over 300 ms.
 */
import { useEffect } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  FadeOut,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { colors } from '../ui/colors';
import { IMAGE_BORDER_RADIUS_DIVISOR, useDimensions } from '../ui/useDimensions';
import { ChevronGlyph } from './CatchUpChevron';
import {
  BYLINE_HEIGHT,
  BYLINE_TO_REACTIONS,
  CARD_TO_BYLINE,
  CHEVRON_TO_STACK,
  CHEVRON_TOP_SPACING,
  getCatchUpCardSize,
  getCatchUpStackHeight,
  REACTION_HEIGHT,
  REACTION_ROW_GAP,
  REACTIONS_TO_REPLY,
  REPLY_BOTTOM_GAP,
  REPLY_HEIGHT,
  REST_POSES,
} from './cards/geometry';
import { hideSplashForCatchUp } from './launch/hideSplashForCatchUp';

type Tones = readonly [resting: string, pulsed: string];

/**
 * Serves the front card and, as the default of `SkeletonBlock`, every block that names no tones of
 * its own.
 */
const TONES: Tones = ['#242424', '#323232'];
/** From the front card to the last that shows. */
const CARD_TONES: Tones[] = [TONES, ['#1B1B1B', '#242424'], ['#161616', '#1E1E1E']];
/**
 * One way takes 1200 ms, so dark to light and back takes 2400. The sine easing slows down at both
 * ends, which keeps the turn from showing as a jerk.
 */
const PULSE = { duration: 1200, easing: Easing.inOut(Easing.sin) };

/** Takes the place of the splash screen until the cards are there, which then come up right where these lie. */
export function CatchUpPreparingSurface() {
  const { appWidth, appHeight, insets } = useDimensions();
  // For a window of 412 by 915 with insets of 24 and 48, the height leaves 915 - 72 - 407.18 =
  // 435.82, but the width only 379.48, so the side is 379.
  const cardSize = getCatchUpCardSize({ appWidth, appHeight, insets });
  const pulse = usePulse();
  const card = { width: cardSize, height: cardSize, borderRadius: cardSize / IMAGE_BORDER_RADIUS_DIVISOR };
  // Both rows below use this same array; the keys need to differ only within a row. Five cells of
  // 67 want 335, so in a row only 312 wide they shrink to 62.4 each while the dots keep their 36.
  const dots = Array.from({ length: 5 }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the place in the row is all that a dot is.
    <View key={index} style={styles.reaction}>
      <SkeletonBlock pulse={pulse} style={styles.dot} />
    </View>
  ));
  return (
    <Animated.View
      exiting={FadeOut.duration(300)}
      onLayout={hideSplashForCatchUp}
      style={[styles.surface, { paddingTop: insets.top }]}
    >
      <View style={styles.chevron}>
        <ChevronGlyph />
      </View>
      <View style={styles.stack}>
        <View style={{ width: cardSize, height: getCatchUpStackHeight(cardSize) }}>
          {CARD_TONES.map((tones, place) => {
            // The opacities of the pose are left out: the darker tones do the work of the black
            // that dims the real cards. `place` runs from 0 to 2, so the fourth pose, which is
            // invisible, isn't drawn. The list is reversed afterwards because later siblings are
            // painted on top, and the front card must come last.
            const { top, rotationDeg } = REST_POSES[place] ?? REST_POSES[0];
            const pose = { top, transform: [{ rotate: `${rotationDeg}deg` }] };
            return (
              <SkeletonBlock key={tones[0]} pulse={pulse} tones={tones} style={[styles.card, card, pose]} />
            );
          }).reverse()}
        </View>
        <View style={styles.byline}>
          <SkeletonBlock pulse={pulse} style={styles.face} />
          <SkeletonBlock pulse={pulse} style={styles.name} />
        </View>
      </View>
      <View style={[styles.controls, { paddingBottom: insets.bottom + REPLY_BOTTOM_GAP }]}>
        <View style={styles.reactions}>
          <View style={styles.row}>{dots}</View>
          <View style={styles.row}>{dots}</View>
        </View>
        <SkeletonBlock pulse={pulse} style={styles.reply} />
      </View>
    </Animated.View>
  );
}

function usePulse() {
  const pulse = useSharedValue(0);
  useEffect(() => {
    // -1 repeats without end, and `true` runs every second round backwards, so the value glides
    // from 1 to 0 instead of jumping.
    pulse.value = withRepeat(withTiming(1, PULSE), -1, true);
    // The repetition has no end of its own, so it has to be stopped when the surface goes.
    return () => cancelAnimation(pulse);
  }, [pulse]);
  return pulse;
}

interface BlockProps {
  pulse: SharedValue<number>;
  tones?: Tones;
  style: ViewStyle | ViewStyle[];
}

function SkeletonBlock({ pulse, tones = TONES, style }: BlockProps) {
  const tone = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(pulse.value, [0, 1], [...tones]),
  }));
  // The animated tone comes last, so it wins over a background colour in `style`.
  return <Animated.View style={[style, tone]} />;
}

const styles = StyleSheet.create({
  surface: { ...StyleSheet.absoluteFill, backgroundColor: colors.BLACK },
  chevron: { alignItems: 'center', marginTop: CHEVRON_TOP_SPACING },
  stack: { flex: 1, marginTop: CHEVRON_TO_STACK, alignItems: 'center', justifyContent: 'center' },
  card: { position: 'absolute' },
  byline: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: BYLINE_HEIGHT,
    marginTop: CARD_TO_BYLINE,
  },
  face: { width: 32, height: 32, borderRadius: 16 },
  name: { width: 132, height: 14, borderRadius: 7 },
  controls: { paddingTop: BYLINE_TO_REACTIONS, paddingHorizontal: 20, gap: REACTIONS_TO_REPLY },
  reactions: { gap: REACTION_ROW_GAP, paddingHorizontal: 4 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  reaction: {
    width: 67,
    flexShrink: 1,
    height: REACTION_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 36, height: 36, borderRadius: 18 },
  reply: { height: REPLY_HEIGHT, borderRadius: REPLY_HEIGHT / 2 },
});
