import type { Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';

export interface MessageFieldProps
  extends Omit<TextInputProps, 'multiline' | 'onSubmitEditing' | 'submitBehavior'> {
  ref?: Ref<TextInput>;
  /** The keyboard's send key was pressed. */
  onSubmit: () => void;
  /** Whether the keyboard leaves with the text. */
  blurOnSubmit?: boolean;
}
