import { type KeyboardEvent, type MouseEvent, type ReactNode, useLayoutEffect } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { getFocusedField } from '../../native/keyboard';
import { noteWindow } from '../windows';
import { arePressesHeld, holdPresses, notePress, useArePressesHeld } from './presses';

/** Milliseconds that a window takes to fade or slide in. */
const ENTRANCE = 250;

/** Stands around everything in a window, be it the app's or a modal's, and keeps from it the presses that `holdPresses` holds. */
export function PressGuard({ children }: { children: ReactNode }) {
  const isHeld = useArePressesHeld();
  useLayoutEffect(() => {
    holdPresses(ENTRANCE);
    const noteEnd = noteWindow();
    return () => {
      holdPresses();
      noteEnd();
    };
  }, []);
  return (
    <View style={styles.window} onStartShouldSetResponderCapture={handleTouch} {...listenToKeys}>
      {children}
      {isHeld && <View collapsable={false} style={styles.shield} {...leaveFocus} />}
    </View>
  );
}

/** The outermost view is asked first whether it takes a touch, and never does. */
function handleTouch() {
  notePress();
  return false;
}

/** A browser's keys press whatever has the focus, also beneath the shield. In a field they only write. */
const listenToKeys = Platform.OS === 'web' && {
  onKeyDownCapture(event: KeyboardEvent) {
    if (!['Enter', ' '].includes(event.key) || getFocusedField()) return;
    notePress();
    if (!arePressesHeld()) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

/** Else a field that has just opened would lose the cursor to the second of two taps. */
const leaveFocus = Platform.OS === 'web' && { onMouseDown: (event: MouseEvent) => event.preventDefault() };

const styles = StyleSheet.create({
  window: { flex: 1 },
  // Without any colour, a phone lets gestures through to what lies beneath.
  shield: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
});
