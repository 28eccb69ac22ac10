/*
 * Draws the row of dots below the guide's pages, the current one at full strength and the others
 * faint, and hides it from screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../../ui/colors';

interface Props {
  /**
   * Counts from 0, so the last page is `total - 1`. Any other number lights no dot.
   */
  active: number;
  total: number;
}

/** One dot for each page of the guide. */
export const HowToAddWidgetIndicators = ({ active, total }: Props) => (
  <View style={styles.row} aria-hidden>
    {Array.from({ length: total }, (_, page) => page).map((page) => (
      <View key={page} style={[styles.dot, page === active && styles.active]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', margin: 10 },
  dot: {
    width: 8,
    height: 8,
    marginHorizontal: 5,
    borderRadius: 4,
    backgroundColor: colors.WHITE,
    opacity: 0.3,
  },
  active: { opacity: 1 },
});
