/*
 * Draws a pill with up to two figures: the number of photos sent and the length of the streak.
 * Each half decides by itself whether it can be shown, and the pill disappears when neither can.
 * The number comes from the journaling provider, while the query is consulted only for whether
 * loading failed. `Stat` and `GoldIcon` give both halves the same look.
 */
import { useQuery } from '@tanstack/react-query';
import type { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getStreakConfig } from '../../core/remoteConfig/structuredValues';
import { t } from '../../i18n/t';
import { useAuthState } from '../../session/AuthProvider';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../../ui/icons/VectorDrawable';
import LinearGradientMask from '../../ui/LinearGradientMask';
import { Shimmer } from '../../ui/Shimmer';
import { BrivetText, type BrivetTextProps } from '../../ui/text/BrivetText';
import { useIsStreakKnown, useStreak } from '../../widget/StreakProvider';
import { getStreakDisplayCount } from '../../widget/streak';
import { totalMomentsSentCountOptions } from '../../widget/totalMomentsSentCountOptions';
import { useTotalMomentsSentCount } from '../JournalingProvider';

/** How many photos the user has sent, and on how many days in a row. */
export function StatsFooter({ today }: { today: DateTime }) {
  const total = useTotalMomentsSentCount();
  const { authUserId } = useAuthState();
  // Only the error flag is taken from here; it tells a number that is still on its way from one
  // that could not be loaded.
  const { isError } = useQuery(totalMomentsSentCountOptions(authUserId));
  const streak = useStreak();
  // Read once, when the footer mounts, so a change of the remote config doesn't make the streak
  // appear or vanish while the footer stays on screen.
  const [isStreakEnabled] = useState(() => getStreakConfig().enabled);
  // The hook stands to the left of `&&` so that it runs on every render, whatever the flag says.
  const showsStreak = useIsStreakKnown() && isStreakEnabled;
  // A null total without an error shows the shimmer, and with an error hides this half. A total
  // that is there stays visible even after an error, and 0 counts as a total.
  const showsCount = total !== null || !isError;
  // This return has to stay below all the hooks, which must run in the same order on each render.
  if (!showsCount && !showsStreak) return null;
  return (
    <View style={styles.pill}>
      {showsCount && (
        <View style={styles.segment}>
          <GoldIcon name="ic_heart" width={18} />
          {total === null ? (
            <View style={styles.countToCome}>
              <Shimmer />
            </View>
          ) : (
            <Stat value={String(total)} suffix={t('stats_footer_brivets_suffix', { count: total })} />
          )}
        </View>
      )}
      {showsCount && showsStreak && <View style={styles.divider} />}
      {showsStreak && (
        <View style={[styles.segment, styles.streak]}>
          <GoldIcon name="ic_streak_v2" width={15} />
          <Stat
            value={t('stats_footer_streak_days', { days: getStreakDisplayCount(streak, today) })}
            suffix={t('stats_footer_streak_suffix')}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The suffix is nested in the value's text so that both flow as one line of type. JSX drops the
 * line break between them, so a space has to come with the suffix itself.
 */
const Stat = ({ value, suffix }: { value: string; suffix: string }) => (
  <BrivetText {...text} color="WHITE64">
    {value}
    <BrivetText {...text} color="WHITE30">
      {suffix}
    </BrivetText>
  </BrivetText>
);
const text: BrivetTextProps = { variant: 'callout', weight: 700 };

const GoldIcon = ({ name, width }: { name: VectorDrawableName; width: number }) => (
  <LinearGradientMask
    colors={['#FFEAB5', colors.GOLD_PRIMARY]}
    start={{ x: 0.5, y: 0 }}
    end={{ x: 0.5, y: 0.6867 }}
  >
    <BrivetVectorDrawable resourceName={name} style={{ width, height: 17 }} />
  </LinearGradientMask>
);

/**
 * `streak` follows `segment` in the style array, so its horizontal padding of 18 replaces the 12.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    // Large text needs a line for each of the two.
    flexWrap: 'wrap',
    justifyContent: 'center',
    maxWidth: '100%',
    alignItems: 'center',
    alignSelf: 'center',
    marginBottom: 12,
    borderRadius: 16,
    backgroundColor: colors.WHITE04,
  },
  segment: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 14,
    paddingHorizontal: 12,
  },
  streak: { paddingHorizontal: 18 },
  divider: { width: 2, height: 16, borderRadius: 1, backgroundColor: colors.WHITE08 },
  countToCome: {
    width: 90,
    height: 20,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.WHITE10,
  },
});
