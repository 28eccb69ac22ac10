import type { MouseEvent } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

interface Props {
  /** A finger or the mouse comes down on it. */
  onTouch?: () => void;
}

/** Lies unseen over what takes no presses for the moment. */
export const Shield = ({ onTouch }: Props) => (
  <View
    collapsable={false}
    style={styles.shield}
    {...(Platform.OS === 'web'
      ? { onPointerDown: onTouch, onMouseDown: leaveFocus }
      : { onTouchStart: onTouch })}
  />
);

/** Else a field that has just opened would lose the cursor to the second of two taps. */
const leaveFocus = (event: MouseEvent) => event.preventDefault();

const styles = StyleSheet.create({
  // Without any colour, a phone lets gestures through to what lies beneath.
  shield: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
});
