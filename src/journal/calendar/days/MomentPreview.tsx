import { type RefObject, useEffect } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { logger } from '../../../core/logger';
import { getCdnDownloadUrl } from '../../../media/cdn';
import type { HistoryEntry } from '../../../moments/store/historyEntry';
import { CachedImage } from '../../../native/CachedImage';
import { measureView } from '../../../native/measureView';
import { colors } from '../../../ui/colors';
import type { MeasuredLayout } from '../../../ui/useViewLayout';
import { DAY_BORDER_RADIUS } from '../calendarMetrics';
import { useDayCellRegistry } from '../DayCellRegistryProvider';
import type { StreakDayVisualization } from './buildStreakVisualization';
import { StreakRing } from './StreakRing';

/** `layout` is where the day's photo stands on the screen. */
export type OpenDay = (moment: HistoryEntry, layout: MeasuredLayout) => void;

interface Props {
  moment: HistoryEntry;
  /** The view of the whole day: the photo is smaller while a finger lies on it. */
  square: RefObject<View | null>;
  dayKey: string;
  accessibilityLabel: string;
  isToday: boolean;
  streakVisualization?: StreakDayVisualization;
  onPress: OpenDay;
}

/** The photo that stands for its day. */
export function MomentPreview({
  moment,
  square,
  dayKey,
  accessibilityLabel,
  isToday,
  streakVisualization: streak,
  onPress,
}: Props) {
  const { registerDayCell } = useDayCellRegistry();
  useEffect(
    () => registerDayCell(dayKey, () => measureSquare(square.current)),
    [registerDayCell, dayKey, square],
  );
  const open = () =>
    measureSquare(square.current).then(
      (layout) => onPress(moment, layout),
      (error) => logger.warn(`Failed to measure MomentPreview layout: ${error}`),
    );
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      style={getPressStyle}
      onPress={open}
    >
      <CachedImage source={{ uri: getCdnDownloadUrl(moment.thumbnail_url) }} style={styles.photo} />
      {(streak || isToday) && (
        <StreakRing
          ringStops={streak?.ringStops ?? TODAY_RING}
          withFlameTab={streak?.dayClass === 'beginning'}
          countInTab={streak?.count}
        />
      )}
    </Pressable>
  );
}

// A calendar draws hundreds of these while it scrolls: with an animation in each, every month held it up.
const getPressStyle = ({ pressed }: { pressed: boolean }) => (pressed ? styles.pressed : styles.pressable);

const TODAY_RING = [0] as const;

async function measureSquare(square: View | null) {
  const layout = square && (await measureView(square));
  if (!layout?.width) throw new Error('The day is not laid out.');
  return layout;
}

const styles = StyleSheet.create({
  pressable: StyleSheet.absoluteFill,
  pressed: { ...StyleSheet.absoluteFill, opacity: 0.94, transform: [{ scale: 0.94 }] },
  photo: {
    ...StyleSheet.absoluteFill,
    borderRadius: DAY_BORDER_RADIUS,
    // While the picture is on its way.
    backgroundColor: colors.JOURNALING_DAY_BG_COLOR,
  },
});
