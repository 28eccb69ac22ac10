import { useContext, useEffect, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { OverlayKeyboardContext } from './Overlay';

/** A field that takes the cursor as its overlay opens. With `autoFocus`, a phone would show no keyboard. */
export function OverlayField(props: TextInputProps) {
  const takesKeyboard = useContext(OverlayKeyboardContext);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (takesKeyboard) field.current?.focus();
  }, [takesKeyboard]);
  return <TextInput {...props} ref={field} />;
}
