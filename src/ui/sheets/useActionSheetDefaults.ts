/*
 * Supplies the fonts, colours and rounded top corners of action sheets, and pads their bottom by
 * the safe-area inset. Fixed styles are shared; the inset is the only input that varies.
 */
import type { ActionSheetOptions } from '@expo/react-native-action-sheet';
import { useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../colors';
import { useDimensions } from '../useDimensions';

export type ActionSheetDefaults = Omit<ActionSheetOptions, 'options'>;

/** The look of every action sheet. Spread it first into the options of the one you show. */
export function useActionSheetDefaults(): ActionSheetDefaults {
  // Taken out as a number, so a change of the top inset alone leaves the memoized object the same.
  const { bottom } = useDimensions().insets;
  return useMemo(
    () => ({
      titleTextStyle: styles.title,
      messageTextStyle: styles.text,
      textStyle: styles.text,
      containerStyle: { ...styles.container, paddingBottom: bottom },
      separatorStyle: styles.separator,
      destructiveColor: colors.RED,
    }),
    [bottom],
  );
}

/**
 * The const assertion keeps 'center' a literal type, which textAlign demands; a plain string would
 * not compile.
 */
const text = { width: '100%', textAlign: 'center', color: colors.WHITE90, letterSpacing: -0.03 } as const;

const styles = StyleSheet.create({
  title: { ...text, fontFamily: 'ProximaSoftBold', fontSize: 20 },
  text: { ...text, fontFamily: 'ProximaSoftSemibold', fontSize: 18 },
  container: {
    backgroundColor: colors.BOTTOM_SHEET_BACKGROUND,
    borderTopLeftRadius: 40,
    borderTopRightRadius: 40,
  },
  separator: { backgroundColor: colors.MODAL_BACKGROUND },
});
