/*
 * Draws one day as an absolutely placed square and picks what goes inside. `Day` uses up the slot
 * for the position and hands the rest to `DayContent`, which checks for a moment first, then for
 * today, then for a birthday or holiday, and falls back to a plain shape.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CellBoundary } from '../../ui/CellBoundary';
import { colors } from '../../ui/colors';
import { CreateMomentCta } from './CreateMomentCta';
import { DAY_BORDER_RADIUS, DAY_SIDE, getDayPlace } from './calendarMetrics';
import { DayBadge } from './DayBadge';
import type { CalendarDay } from './listCalendarDays';
import { MomentPreview, type OpenDay } from './MomentPreview';
import { reportOpenedDay } from './reportOpenedDay';

interface Props extends CalendarDay {
  /** Its place in the month's grid. */
  slot: number;
  /**
   * The preview registers its cell under this key, so it must be unique among the days on show.
   */
  dayKey: string;
  accessibilityLabel: string;
  when: 'past' | 'today' | 'future';
  onPhotoPress: OpenDay;
}

/** A square of the calendar. It is drawn again only when something in it changes. */
export const Day = memo(function Day({ slot, ...day }: Props) {
  return (
    <View style={[styles.square, getDayPlace(slot)]}>
      <CellBoundary name="Day" content={day.moment}>
        <DayContent {...day} />
      </CellBoundary>
    </View>
  );
});

function DayContent(day: Omit<Props, 'slot'>) {
  const { moment, holiday, isBirthday, streakVisualization, when, onPhotoPress } = day;
  // A moment comes before everything else, so today's button goes away as soon as there is one.
  // Without a thumbnail there is nothing to press, and the badge moves to the centre.
  if (moment) {
    return (
      <>
        {moment.thumbnail_url && (
          <MomentPreview
            moment={moment}
            dayKey={day.dayKey}
            accessibilityLabel={day.accessibilityLabel}
            isToday={when === 'today'}
            streakVisualization={streakVisualization}
            onPress={(pressed, layout) => {
              // Reported once the photo has been measured and just before it opens; a failed
              // measurement reaches neither call.
              reportOpenedDay(pressed, day);
              onPhotoPress(pressed, layout);
            }}
          />
        )}
        <DayBadge
          isBirthday={isBirthday}
          holiday={holiday}
          caption={moment.overlays?.[0]}
          centered={!moment.thumbnail_url}
        />
      </>
    );
  }
  if (when === 'today') {
    return (
      <>
        <CreateMomentCta />
        <DayBadge isBirthday={isBirthday} holiday={holiday} />
      </>
    );
  }
  if (isBirthday || holiday) return <DayBadge isBirthday={isBirthday} holiday={holiday} centered />;
  // The dot's margin centres it: in a square of 40, a dot of 12 gets 14 on each side.
  return <View style={when === 'past' ? styles.dot : styles.dayToCome} />;
}

const DOT = 12;

const styles = StyleSheet.create({
  square: { position: 'absolute', width: DAY_SIDE, height: DAY_SIDE },
  dot: {
    width: DOT,
    height: DOT,
    margin: (DAY_SIDE - DOT) / 2,
    borderRadius: DOT / 2,
    backgroundColor: colors.JOURNALING_DAY_BG_COLOR,
  },
  dayToCome: { flex: 1, borderRadius: DAY_BORDER_RADIUS, backgroundColor: colors.JOURNALING_DAY_BG_COLOR },
});
