import { Keyboard, TextInput } from 'react-native';
import { useKeyboardHandler } from 'react-native-keyboard-controller';

export function addKeyboardListener(event: 'show' | 'hide', listener: (height: number) => void): () => void {
  const subscription = Keyboard.addListener(
    event === 'show' ? 'keyboardDidShow' : 'keyboardDidHide',
    (shown) => listener(shown.endCoordinates.height),
  );
  return () => subscription.remove();
}

/** The text field that somebody writes in. */
export const getFocusedField = (): object | null => TextInput.State.currentlyFocusedInput();

/** Gives a field the cursor, also one that is still sliding into view. */
export const focusField = (field: TextInput | null | undefined) => field?.focus();

/** Answers whether there was a keyboard to dismiss. */
export function dismissKeyboard(): boolean {
  const wasVisible = Keyboard.isVisible();
  Keyboard.dismiss();
  return wasVisible;
}

/** Follows the keyboard frame by frame; the handlers run on the interface thread. */
export const useKeyboardMovement = useKeyboardHandler;
