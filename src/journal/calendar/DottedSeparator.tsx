import { StyleSheet, View } from 'react-native';
import { DOTTED_LINE_HEIGHT, DottedLine } from './DottedLine';

const MARGIN = 8;
export const SEPARATOR_HEIGHT = DOTTED_LINE_HEIGHT + 2 * MARGIN;

/** Between two cards. Every other one is mirrored, so that the thread winds. */
export const DottedSeparator = ({ mirrored }: { mirrored: boolean }) => (
  <View style={styles.row}>
    <DottedLine style={mirrored && styles.mirrored} />
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', paddingVertical: MARGIN },
  mirrored: { transform: [{ scaleX: -1 }] },
});
