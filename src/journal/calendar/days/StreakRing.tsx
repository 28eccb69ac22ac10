/*
 * Frames a day of the streak in the colours of the camera theme. The ring stops become colours
 * through `getStreakRingColor`: one stop gives a plain border, two give a ring drawn in SVG that
 * shades from top to bottom. The tabs for the flame and the number lie over the ring and take the
 * first colour.
 */
import { memo, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { LinearGradient, Rect, Stop } from 'react-native-svg';
import { useCameraTheme } from '../../../ui/cameraThemes';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';
import { BrivetText } from '../../../ui/text/BrivetText';
import { DAY_BORDER_RADIUS, DAY_SIDE, STREAK_RING_BORDER_WIDTH } from '../calendarMetrics';
import type { StreakDayVisualization } from './buildStreakVisualization';
import { getStreakRingColor } from './getStreakRingColor';

/**
 * `memo` compares `ringStops` by identity, which works because the days of a row share one array.
 */
interface Props extends Pick<StreakDayVisualization, 'ringStops'> {
  /**
   * A streak of a single day gets the flame and no number, since `buildStreakVisualization` writes
   * its beginning over its end.
   */
  withFlameTab?: boolean;
  countInTab?: number;
}

/** The frame of a day in the streak. Its first day carries a flame, its last one the number of days. */
export const StreakRing = memo(function StreakRing({ ringStops, withFlameTab, countInTab }: Props) {
  const [theme] = useCameraTheme();
  // Stops of 0 and 1/3 give the full accent and a colour two thirds of the way to the middle one,
  // with an opacity of about 0.67.
  const [color = '', secondColor] = ringStops.map((stop) => getStreakRingColor(theme, stop));
  return (
    <View style={styles.layer}>
      {secondColor ? (
        <ShadedRing from={color} to={secondColor} />
      ) : (
        <View style={[styles.ring, { borderColor: color }]} />
      )}
      {withFlameTab && (
        <View style={[styles.tab, styles.flameTab, { backgroundColor: color }]}>
          <BrivetVectorDrawable resourceName="ic_streak_v2" style={styles.flame} />
        </View>
      )}
      {countInTab !== undefined && (
        <View
          style={[
            styles.tab,
            styles.countTab,
            { backgroundColor: color, width: getCountTabWidth(countInTab) },
          ]}
        >
          <BrivetText variant="caption2" weight={700} color="BLACK60" style={styles.count}>
            {countInTab}
          </BrivetText>
        </View>
      )}
    </View>
  );
});

/**
 * The tab covers the ring's border too, so that width is added: 7 days give 14 + 3 = 17, 12 days
 * give 19 and 365 days give 24.
 */
const getCountTabWidth = (count: number) =>
  (count < 10 ? 14 : count < 100 ? 16 : 21) + STREAK_RING_BORDER_WIDTH;

/**
 * A stroke lies half on each side of its line, so the square is inset by half the stroke. For a
 * side of 40 it runs from 1.5 to 38.5, and the stroke fills exactly 0 to 40. The radius shrinks by
 * the same 1.5 so that the outer edge matches the plain ring.
 */
function ShadedRing({ from, to }: { from: string; to: string }) {
  // Gives each ring a gradient id of its own for `stroke` to refer to.
  const id = useId();
  const inner = DAY_SIDE - STREAK_RING_BORDER_WIDTH;
  return (
    <Svg width={DAY_SIDE} height={DAY_SIDE}>
      <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor={from} />
        <Stop offset="1" stopColor={to} />
      </LinearGradient>
      <Rect
        x={STREAK_RING_BORDER_WIDTH / 2}
        y={STREAK_RING_BORDER_WIDTH / 2}
        width={inner}
        height={inner}
        rx={DAY_BORDER_RADIUS - STREAK_RING_BORDER_WIDTH / 2}
        fill="none"
        stroke={`url(#${id})`}
        strokeWidth={STREAK_RING_BORDER_WIDTH}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  ring: {
    ...StyleSheet.absoluteFill,
    borderWidth: STREAK_RING_BORDER_WIDTH,
    borderRadius: DAY_BORDER_RADIUS,
  },
  tab: {
    position: 'absolute',
    height: 17,
    borderTopLeftRadius: DAY_BORDER_RADIUS,
    borderBottomRightRadius: DAY_BORDER_RADIUS,
  },
  flameTab: { left: 0, top: 0, width: 17, paddingTop: 4.5, paddingLeft: 5 },
  flame: { width: 8, height: 8, tintColor: colors.BLACK60 },
  countTab: { right: 0, bottom: 0, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 3 },
  count: { fontSize: 9, lineHeight: 9 * 1.26, letterSpacing: 0 },
});
