/*
 * Shows one translated sentence with one part of it highlighted, both looked up by their keys.
 */
import { StyleSheet } from 'react-native';
import { colors } from '../../ui/colors';
import { getBrivetTextVariantStyle } from '../../ui/text/BrivetText';
import TextWithHighlight from '../../ui/text/TextWithHighlight';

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
 * In hint the variant is spread first, so that the font family, alignment and colour after it win
 * over its own.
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
