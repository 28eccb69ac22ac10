/*
 * Shows a translated sentence with one part of it in another colour; both are named by their keys.
 */
import { StyleSheet } from 'react-native';
import { getBrivetTextVariantStyle } from '../ui/BrivetText';
import { colors } from '../ui/colors';
import TextWithHighlight from '../ui/TextWithHighlight';

/** Why somebody who signs in by phone should give an e-mail address. */
export const SecurityHint = () => (
  <TextWithHighlight
    textKey="this_helps_keep_your_account_secure"
    highlightKey="secure"
    textStyle={styles.hint}
    highlightStyle={styles.highlight}
  />
);

/**
 * The variant is spread first, so the font, the alignment and the colour below win over whatever
 * it sets for them.
 */
const styles = StyleSheet.create({
  hint: {
    ...getBrivetTextVariantStyle('callout'),
    fontFamily: 'ProximaSoftSemibold',
    textAlign: 'center',
    color: colors.WHITE70,
  },
  highlight: { color: colors.YELLOW },
});
