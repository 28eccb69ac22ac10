import type { MouseEvent } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { type Place, SAME_PLACE } from './presses';

interface Props {
  /** Where on the screen it lies; without a place it covers everything. */
  around?: Place;
  /** A finger or the mouse comes down on it. */
  onTouch?: () => void;
}

/** Lies unseen over what takes no presses for the moment. */
export const Shield = ({ around, onTouch }: Props) => (
  <View
    collapsable={false}
    style={[styles.shield, around && getBox(around)]}
    {...(Platform.OS === 'web'
      ? { ref: keepLift, onPointerDown: onTouch, onMouseDown: leaveFocus }
      : { onTouchStart: onTouch })}
  />
);

const getBox = ({ pageX, pageY }: Place) => ({
  left: pageX - SAME_PLACE,
  top: pageY - SAME_PLACE,
  width: 2 * SAME_PLACE,
  height: 2 * SAME_PLACE,
});

/** Else a browser would press what it finds under a finger that lifts when the shield has gone. */
const keepLift = (shield: View | null) =>
  (shield as unknown as HTMLElement | null)?.addEventListener('touchstart', (event) =>
    event.preventDefault(),
  );

/** Else a field that has just opened would lose the cursor to the second of two taps. */
const leaveFocus = (event: MouseEvent) => event.preventDefault();

const styles = StyleSheet.create({
  // Without any colour, a phone lets gestures through to what lies beneath.
  shield: { ...StyleSheet.absoluteFill, backgroundColor: '#00000001' },
});
