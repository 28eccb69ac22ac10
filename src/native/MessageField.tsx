import { TextInput } from 'react-native';
import type { MessageFieldProps } from './messageFieldTypes';

/** A text field that grows with its lines, and whose return key sends. */
export const MessageField = ({ onSubmit, blurOnSubmit, ...field }: MessageFieldProps) => (
  <TextInput
    {...field}
    multiline
    returnKeyType="send"
    submitBehavior={blurOnSubmit ? 'blurAndSubmit' : 'submit'}
    onSubmitEditing={onSubmit}
  />
);
