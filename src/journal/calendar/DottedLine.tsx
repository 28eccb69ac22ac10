/*
 * Draws a short dotted line in a fixed size and exports its height.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';

/**
 * `SEPARATOR_HEIGHT` builds on this, 15.482 + 2 × 8 = 31.482, and the calendar's offsets build on
 * that.
 */
export const DOTTED_LINE_HEIGHT = 15.482;

/** The thread on which the months hang. */
export const DottedLine = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <BrivetVectorDrawable resourceName="ic_journaling_dotted_line" style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: { width: 41.041, height: DOTTED_LINE_HEIGHT, tintColor: colors.WHITE20 },
});
