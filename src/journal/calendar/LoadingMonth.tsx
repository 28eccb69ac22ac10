import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';
import { colors } from '../../ui/colors';
import { Shimmer } from '../../ui/Shimmer';
import { useTimeoutFinished } from '../../ui/useTimeoutFinished';
import { GRID_WIDTH, getGridHeight, ON_TOP_ICON_OFFSET } from './calendarMetrics';
import { drawSquare } from './days/dayShapes';

/** Most months are there sooner; a shimmer would only flash over them. */
const PATIENCE_MS = 200;
const FADE_MS = 300;

interface Props {
  emptySlots: number;
  days: number;
}

/** Lies over the days while they aren't known. */
export function LoadingMonth(month: Props) {
  const { timeoutFinished } = useTimeoutFinished({ timeout: PATIENCE_MS, autoStart: true });
  if (!timeoutFinished) return null;
  return (
    <Animated.View
      pointerEvents="none"
      entering={FadeIn.duration(FADE_MS)}
      exiting={FadeOut.duration(FADE_MS)}
      style={styles.overlay}
    >
      <View style={styles.squares} />
      <Shimmer />
      <SheetWithHoles {...month} />
    </Animated.View>
  );
}

/** Has the colour of the card and leaves only the days open, which costs less than a mask around moving light. */
function SheetWithHoles({ emptySlots, days }: Props) {
  const width = GRID_WIDTH + ON_TOP_ICON_OFFSET;
  const height = getGridHeight(emptySlots + days) + ON_TOP_ICON_OFFSET;
  const path = useMemo(() => {
    const holes = Array.from({ length: days }, (_, day) => drawSquare(emptySlots + day));
    return `M0 ${-ON_TOP_ICON_OFFSET}h${width}v${height}h${-width}Z${holes.join('')}`;
  }, [emptySlots, days, width, height]);
  return (
    // Browsers draw a bare `Svg` below whatever is a view.
    <View>
      <Svg width={width} height={height} viewBox={`0 ${-ON_TOP_ICON_OFFSET} ${width} ${height}`}>
        <Path d={path} fill={colors.WHITE10_ON_TOP_OF_BLACK} fillRule="evenodd" />
      </Svg>
    </View>
  );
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
