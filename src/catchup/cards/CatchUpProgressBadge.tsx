/*
 * Shows the number in a yellow pill: with a minimum width equal to its height of 36 and a radius
 * of 18, a short number sits in a circle, and a longer one widens it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';

/** How many cards come after this one. */
export const CatchUpProgressBadge = ({ remainingCount }: { remainingCount: number }) => (
  <View style={styles.pill}>
    <BrivetText variant="title3" weight={700} color="BLACK">
      {remainingCount}
    </BrivetText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    height: 36,
    minWidth: 36,
    paddingHorizontal: 9,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.YELLOW,
  },
});
