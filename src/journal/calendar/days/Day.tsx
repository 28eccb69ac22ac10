/*
 * Places one day in the month's grid and chooses what it shows: the photo, the invitation to
 * create a moment, or just a badge. A pressed photo is measured by `MomentPreview` first; then the
 * opening is reported and handed on to the calendar.
 */
import { memo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CellBoundary } from '../../../ui/CellBoundary';
import { CreateMomentCta } from '../CreateMomentCta';
import { DAY_SIDE, getDayPlace } from '../calendarMetrics';
import type { CalendarDay } from '../listCalendarDays';
import { DayBadge } from './DayBadge';
import { MomentPreview, type OpenDay } from './MomentPreview';
import { reportOpenedDay } from './reportOpenedDay';

/**
 * `memo` compares these one by one and by identity, so an equal but new moment, holiday or
 * `onPhotoPress` still draws the day again.
 */
interface Props extends CalendarDay {
  /** Its place in the month's grid. */
  slot: number;
  dayKey: string;
  accessibilityLabel: string;
  isToday: boolean;
  onPhotoPress: OpenDay;
}

/** A day with something to show. It is drawn again only when something in it changes. */
export const Day = memo(function Day({ slot, onPhotoPress, ...day }: Props) {
  const { moment, holiday, isBirthday, streakVisualization, isToday } = day;
  // `MomentPreview` measures this view, and `collapsable={false}` keeps Android from flattening it
  // away.
  const square = useRef<View>(null);
  // An empty URL counts as no picture. The badge then sits in the middle, except on today without
  // a moment, where the middle belongs to the invitation.
  const hasPicture = Boolean(moment?.thumbnail_url);
  return (
    <View ref={square} collapsable={false} style={[styles.square, getDayPlace(slot)]}>
      <CellBoundary name="Day" content={moment}>
        {moment && hasPicture && (
          <MomentPreview
            moment={moment}
            square={square}
            dayKey={day.dayKey}
            accessibilityLabel={day.accessibilityLabel}
            isToday={isToday}
            streakVisualization={streakVisualization}
            onPress={(pressed, layout) => {
              reportOpenedDay(pressed, day);
              onPhotoPress(pressed, layout);
            }}
          />
        )}
        {!moment && isToday && <CreateMomentCta />}
        <DayBadge
          isBirthday={isBirthday}
          holiday={holiday}
          caption={moment?.overlays?.[0]}
          centered={!hasPicture && (moment !== undefined || !isToday)}
        />
      </CellBoundary>
    </View>
  );
});

const styles = StyleSheet.create({
  square: { position: 'absolute', width: DAY_SIDE, height: DAY_SIDE },
});
