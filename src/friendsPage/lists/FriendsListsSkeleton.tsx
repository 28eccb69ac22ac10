/*
 * Draws grey rows in the place of the friends list, as many as it is likely to show. The count is
 * fixed at mount from the friends already there plus those still loading, so the rows don't jump
 * while profiles arrive.
 */
import { useState } from 'react';
import { type DimensionValue, StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';
import { useFriends } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import { OUTER_CIRCLE_SIZE_VARIANTS } from '../../ui/avatars/avatarSizes';
import { colors } from '../../ui/colors';
import { RowItem } from '../../ui/RowItem';
import { Shimmer } from '../../ui/Shimmer';
import { SectionHeader } from './List';

/**
 * The widths serve as React keys too, so they must differ. There are as many as the collapsed
 * friends list has rows.
 */
const NAME_WIDTHS: DimensionValue[] = ['62%', '44%', '71%'];

/** Stands for the friends while they load. */
export function FriendsListsSkeleton() {
  const { friends, loadingFriendsCount } = useFriends();
  const [count] = useState(() => Object.keys(friends).length + loadingFriendsCount);
  // A count of 0 tells nothing yet, so all three rows are shown then. A count of 2 gives two rows;
  // 5 gives three rows and, further down, the shape of the toggler, which needs more than three.
  const rows = NAME_WIDTHS.slice(0, count || NAME_WIDTHS.length);
  return (
    <Animated.View exiting={FadeOut.duration(300).delay(100)} pointerEvents="none">
      <SectionHeader text={t('your_friends')} />
      {rows.map((width) => (
        <RowItem
          key={String(width)}
          content={
            <>
              <Placeholder width={OUTER_CIRCLE_SIZE_VARIANTS.md} height={OUTER_CIRCLE_SIZE_VARIANTS.md} />
              <View style={styles.name}>
                <Placeholder width={width} height={18} />
              </View>
            </>
          }
          buttons={<Placeholder width={40} height={40} />}
        />
      ))}
      {count > NAME_WIDTHS.length && (
        <View style={styles.toggler}>
          <Placeholder width={132} height={36} />
        </View>
      )}
    </Animated.View>
  );
}

/**
 * The shimmer fills a rounded shape that clips it, so one component serves for the avatar, the
 * name and the buttons.
 */
const Placeholder = ({ width, height }: { width: DimensionValue; height: number }) => (
  <View style={[styles.shape, { width, height }]}>
    <Shimmer />
  </View>
);

const styles = StyleSheet.create({
  name: { flex: 1, marginLeft: 13 },
  toggler: { alignItems: 'center', marginVertical: 8 },
  shape: { borderRadius: 999, overflow: 'hidden', backgroundColor: colors.WHITE10 },
});
