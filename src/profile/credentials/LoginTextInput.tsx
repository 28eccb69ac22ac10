/*
 * Wraps the platform's text field in the look that the sign-in fields share.
 */
import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { colors } from '../../ui/colors';

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** The text field for what people sign in with, and for their name. */
export function LoginTextInput({ style, ...input }: Props) {
  // The defaults stand before the spread, so a caller may replace them. `style` goes last in the
  // array instead, so it adds to the field's look.
  return (
    <TextInput
      placeholderTextColor="#888"
      selectionColor={colors.YELLOW}
      accessibilityLabel={input.placeholder}
      {...input}
      style={[styles.field, style]}
    />
  );
}

const styles = StyleSheet.create({
  field: {
    height: 60,
    paddingHorizontal: 20,
    borderRadius: 18,
    backgroundColor: colors.WHITE10,
    color: 'white',
    fontFamily: 'ProximaSoftSemibold',
    fontSize: 19,
  },
});
