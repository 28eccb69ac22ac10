/*
 * Draws the head of the calendar: a heart and, below it, the date of the earliest moment in the
 * journal. The date comes from the moments in the store, while the status of the floor month
 * decides whether to show it, a shimmer or an empty space. `FirstBrivetAnchor` adds the line down
 * to the oldest month.
 */
import { DateTime } from 'luxon';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { momentTimestampMillis } from '../../core/timestamps';
import { gregorianDateString } from '../../i18n/dateLabels';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { Shimmer } from '../../ui/Shimmer';
import { BrivetText } from '../../ui/text/BrivetText';
import { useJournalingFloorMonthStatus, useJournalingSelector } from '../JournalingProvider';
import { DottedLine } from './DottedLine';

/** Where the calendar begins: the day of the user's first photo. */
export const FirstBrivetAnchor = ({ today }: { today: DateTime }) => (
  <View style={styles.column}>
    <FirstBrivetHead today={today} />
    <DottedLine style={styles.line} />
  </View>
);

export function FirstBrivetHead({ today }: { today: DateTime }) {
  const status = useJournalingFloorMonthStatus();
  // The earliest moment in the store is the first one only once the oldest month is in, so no date
  // appears before that.
  const isKnown = status === 'fetched';
  const momentsByUid = useJournalingSelector((journal) => journal.journalingState.momentsByUid);
  const first = useMemo(() => {
    const times = Object.values(momentsByUid).map(({ date }) => momentTimestampMillis(date));
    // `reduce` without a start value throws on an empty list, hence the check. If the month is
    // fetched and there are still no moments, the heart stands alone.
    return times.length > 0 ? DateTime.fromMillis(times.reduce((a, b) => Math.min(a, b))) : null;
  }, [momentsByUid]);
  return (
    <>
      <BrivetVectorDrawable resourceName="img_mini_heart_calendar" style={styles.heart} />
      {/* Far above what people look at, it would shimmer for nobody. */}
      {!isKnown && (status === 'waiting' ? <View style={styles.room} /> : <CalendarHeadShimmer />)}
      {isKnown && first && (
        <BrivetText variant="chatMessage" weight={700} color="WHITE40" textAlign="center">
          {first.hasSame(today, 'day')
            ? t('you_sent_your_first_brivet_today')
            : t('you_sent_your_first_brivet_on', { date: gregorianDateString(first) })}
        </BrivetText>
      )}
    </>
  );
}

/**
 * Has the same height as the empty space shown while waiting, so nothing moves when loading
 * starts.
 */
export const CalendarHeadShimmer = () => (
  <View style={styles.shimmer}>
    <Shimmer />
  </View>
);

/** Of two lines of text. */
const HEAD_HEIGHT = 50;

const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: 16 },
  heart: { width: 30, height: 33, marginBottom: 16 },
  line: { marginTop: 13 },
  room: { height: HEAD_HEIGHT },
  shimmer: {
    width: 240,
    height: HEAD_HEIGHT,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.WHITE10,
  },
});
