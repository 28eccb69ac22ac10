import type { KeyboardEvent } from 'react';
import { TextInput, type TextInputProps, type TextStyle } from 'react-native';
import type { MessageFieldProps } from './messageFieldTypes';

const growing = { fieldSizing: 'content', resize: 'none' } as TextStyle;
const oneLine = { whiteSpace: 'nowrap', overflow: 'hidden', textOverflow: 'ellipsis' } as object;

/** A text field that grows with its lines, and whose return key sends; with Shift it breaks the line. */
export function MessageField({ onSubmit, blurOnSubmit, onKeyPress, style, ...field }: MessageFieldProps) {
  const handleKeyPress: TextInputProps['onKeyPress'] = (event) => {
    onKeyPress?.(event);
    const press = event as unknown as KeyboardEvent<HTMLTextAreaElement>;
    // While a word is being composed, the key chooses among suggestions.
    if (press.key !== 'Enter' || press.shiftKey || press.nativeEvent.isComposing) return;
    press.preventDefault();
    onSubmit();
    if (blurOnSubmit) press.currentTarget.blur();
  };
  return (
    <TextInput
      {...field}
      multiline
      numberOfLines={1}
      enterKeyHint="send"
      onKeyPress={handleKeyPress}
      style={[growing, field.value === '' && oneLine, style]}
    />
  );
}
