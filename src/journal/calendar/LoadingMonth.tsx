import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '../../ui/colors';
import { Shimmer } from '../../ui/Shimmer';
import {
  DAY_BORDER_RADIUS,
  DAY_SIDE,
  GRID_WIDTH,
  getDayPlace,
  getGridHeight,
  ON_TOP_ICON_OFFSET,
} from './calendarMetrics';

const FADE = { duration: 300 };

interface Props {
  emptySlots: number;
  days: number;
  loading: boolean;
}

/** Lies over the days until they are known, and fades away. */
export function LoadingMonth({ emptySlots, days, loading }: Props) {
  const [shown, setShown] = useState(loading);
  if (loading && !shown) setShown(true);
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.value = withTiming(loading ? 1 : 0, FADE, (finished) => {
      if (finished && !loading) scheduleOnRN(setShown, false);
    });
  }, [loading, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.value }));
  if (!shown) return null;
  return (
    <Animated.View pointerEvents="none" style={[styles.overlay, fade]}>
      <View style={styles.squares} />
      <Shimmer />
      <SheetWithHoles emptySlots={emptySlots} days={days} />
    </Animated.View>
  );
}

/** Has the colour of the card and leaves only the days open, which costs less than a mask around moving light. */
function SheetWithHoles({ emptySlots, days }: Omit<Props, 'loading'>) {
  const width = GRID_WIDTH + ON_TOP_ICON_OFFSET;
  const height = getGridHeight(emptySlots + days) + ON_TOP_ICON_OFFSET;
  const path = useMemo(() => {
    const holes = Array.from({ length: days }, (_, day) => {
      const { left, top } = getDayPlace(emptySlots + day);
      return drawSquare(left, top + ON_TOP_ICON_OFFSET);
    });
    return `M0 0H${width}V${height}H0Z${holes.join('')}`;
  }, [emptySlots, days, width, height]);
  return (
    <Svg width={width} height={height}>
      <Path d={path} fill={colors.WHITE10_ON_TOP_OF_BLACK} fillRule="evenodd" />
    </Svg>
  );
}

function drawSquare(left: number, top: number) {
  const corner = DAY_BORDER_RADIUS;
  const edge = DAY_SIDE - 2 * corner;
  const turn = (x: number, y: number) => `a${corner} ${corner} 0 0 1 ${x} ${y}`;
  return `M${left + corner} ${top}h${edge}${turn(corner, corner)}v${edge}${turn(-corner, corner)}h${-edge}${turn(-corner, -corner)}v${-edge}${turn(corner, -corner)}Z`;
}

const styles = StyleSheet.create({
  // Also over the badges that stick out of the last column and the first row.
  overlay: {
    position: 'absolute',
    left: 0,
    top: -ON_TOP_ICON_OFFSET,
    right: -ON_TOP_ICON_OFFSET,
    bottom: 0,
    overflow: 'hidden',
    backgroundColor: colors.WHITE10_ON_TOP_OF_BLACK,
  },
  squares: { ...StyleSheet.absoluteFill, opacity: 0.23, backgroundColor: colors.JOURNALING_DAY_BG_COLOR },
});
