/*
 * Shows a day's photo and knows how to measure itself on the screen. The same measurement serves
 * two callers: a tap, which passes the layout on to `onPress`, and the registry, through which
 * others can ask for it by day key.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../../core/logger';
import { getCdnDownloadUrl } from '../../media/cdn';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { measureView } from '../../native/measureView';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { FadeInFastImage } from '../../ui/FadeInFastImage';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import type { StreakDayVisualization } from './buildStreakVisualization';
import { DAY_BORDER_RADIUS } from './calendarMetrics';
import { useDayCellRegistry } from './DayCellRegistryProvider';
import { StreakRing } from './StreakRing';

/** `layout` is where the day's photo stands on the screen. */
export type OpenDay = (moment: HistoryEntry, layout: MeasuredLayout) => void;

interface Props {
  moment: HistoryEntry;
  dayKey: string;
  accessibilityLabel: string;
  isToday: boolean;
  /**
   * Missing on a day outside a streak. The ring is then drawn for today alone, without a count.
   */
  streakVisualization?: StreakDayVisualization;
  onPress: OpenDay;
}

/** The photo that stands for its day. */
export function MomentPreview({
  moment,
  dayKey,
  accessibilityLabel,
  isToday,
  streakVisualization: streak,
  onPress,
}: Props) {
  // Held by the outer view, which is `collapsable={false}` because Android may otherwise drop a
  // view that draws nothing, leaving nothing to measure.
  const view = useRef<View>(null);
  const { registerDayCell } = useDayCellRegistry();
  // `view.current` is read when someone measures, not when the cell registers. The function that
  // `registerDayCell` returns is the effect's cleanup, so a new key or an unmount takes the cell
  // out.
  useEffect(() => registerDayCell(dayKey, () => measureCell(view.current)), [registerDayCell, dayKey]);

  // The photo opens after the measurement, not at the tap. If measuring fails, the tap only leaves
  // a warning. The handler is the second argument of `then`, so it doesn't swallow errors thrown
  // by `onPress`.
  const open = () =>
    measureCell(view.current).then(
      (layout) => onPress(moment, layout),
      (error) => logger.warn(`Failed to measure MomentPreview layout: ${error}`),
    );
  // Around the pressable, which is smaller while a finger lies on it.
  return (
    <View ref={view} collapsable={false} style={StyleSheet.absoluteFill}>
      <HapticPressable style={StyleSheet.absoluteFill} accessibilityLabel={accessibilityLabel} onPress={open}>
        <FadeInFastImage source={{ uri: getCdnDownloadUrl(moment.thumbnail_url) }} style={styles.photo} />
        {(streak || isToday) && (
          <StreakRing
            ringStops={streak?.ringStops ?? TODAY_RING}
            withFlameTab={streak?.dayClass === 'beginning'}
            countInTab={streak?.count}
          />
        )}
      </HapticPressable>
    </View>
  );
}

const TODAY_RING = [0] as const;

/**
 * A missing view and a width of 0 both reject, so no caller gets a layout to animate from that
 * isn't really there.
 */
async function measureCell(view: View | null) {
  const layout = view && (await measureView(view));
  if (!layout?.width) throw new Error('The day is not laid out.');
  return layout;
}

const styles = StyleSheet.create({
  photo: { ...StyleSheet.absoluteFill, borderRadius: DAY_BORDER_RADIUS },
});
