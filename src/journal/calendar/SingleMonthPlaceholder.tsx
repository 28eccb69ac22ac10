/*
 * Fills the space above a calendar with a single month: a head, a line and a made-up month card.
 * The head depends on whether the user has sent anything yet, while the card is fixed and uses the
 * same grid functions and card style as real months, so the two line up.
 */
import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';
import { useJournalingHasSentMoments } from '../JournalingProvider';
import { DAY_BORDER_RADIUS, DAY_SIDE, GRID_WIDTH, getDayPlace, getGridHeight } from './calendarMetrics';
import { DottedLine } from './DottedLine';
import { CalendarHeadShimmer, FirstBrivetHead } from './FirstBrivet';
import { monthCardStyles } from './monthCard';

/** Keeps a calendar of one month from looking lost. */
export const SingleMonthPlaceholder = ({ today }: { today: DateTime }) => (
  <View style={styles.column}>
    <Head today={today} />
    <DottedLine style={styles.line} />
    <MonthBefore />
  </View>
);

function Head({ today }: { today: DateTime }) {
  const hasSent = useJournalingHasSentMoments();
  // `null` means that it isn't known yet. It must be checked before the truth test, or people who
  // have sent photos would briefly be asked for their first.
  if (hasSent === null) return <CalendarHeadShimmer />;
  // This head has loading states of its own, so a shimmer may still follow until the date is
  // known.
  if (hasSent) return <FirstBrivetHead today={today} />;
  return (
    <>
      <BrivetVectorDrawable resourceName="ic_send" style={styles.send} />
      <BrivetText variant="chatMessage" weight={700} color="WHITE40" textAlign="center">
        {t('journal_send_your_first_brivet')}
      </BrivetText>
    </>
  );
}

/**
 * Slots count from 0, so the month begins in the sixth place of the first row. Its 31 days end in
 * slot 35, and the grid gets the height for 36 slots.
 */
const FIRST_DAY = 5;
const DAYS = 31;
/**
 * Keys are indexes from 0, not days of the month. Index 17 lands in slot 5 + 17 = 22, which is the
 * second place of the fourth row at seven to a row.
 */
const SKIES: Partial<Record<number, VectorDrawableName>> = {
  17: 'ic_cloud',
  19: 'ic_sun',
  28: 'ic_moon_stars',
};

/** A month that never was, with some weather in it. */
const MonthBefore = () => (
  <View style={monthCardStyles.card}>
    <View style={styles.title} />
    <View style={{ width: GRID_WIDTH, height: getGridHeight(FIRST_DAY + DAYS) }}>
      {Array.from({ length: DAYS }, (_, day) => {
        // Undefined for an index without an entry, and that day gets a dot and no background.
        const sky = SKIES[day];
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the days never change
          <View key={day} style={[styles.day, sky && styles.skyDay, getDayPlace(FIRST_DAY + day)]}>
            {sky ? (
              <BrivetVectorDrawable resourceName={sky} style={styles.sky} />
            ) : (
              <View style={styles.dot} />
            )}
          </View>
        );
      })}
    </View>
  </View>
);

/**
 * Each day is positioned absolutely by `getDayPlace`, so the grid's height has to be set by hand;
 * its children don't stretch it.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: 16 },
  send: { width: 28, height: 28, marginBottom: 12, tintColor: colors.WHITE15 },
  line: { marginTop: 16, marginBottom: 12 },
  title: { width: GRID_WIDTH, height: 45, borderRadius: DAY_BORDER_RADIUS, backgroundColor: colors.WHITE08 },
  day: {
    position: 'absolute',
    width: DAY_SIDE,
    height: DAY_SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: DAY_BORDER_RADIUS,
  },
  skyDay: { backgroundColor: colors.WHITE10 },
  sky: { width: 20, height: 20, tintColor: colors.WHITE20 },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.WHITE10 },
});
