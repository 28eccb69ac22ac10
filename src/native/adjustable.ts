import type { ViewProps } from 'react-native';
import type { Adjustable } from './adjustableTypes';

/** For a `View` whose value only fingers could change: lets a screen reader step through it, and the arrow keys. */
export const getAdjustableProps = ({ label, value, min = 0, max, text, onStep }: Adjustable): ViewProps => ({
  accessible: true,
  accessibilityRole: 'adjustable',
  accessibilityLabel: label,
  accessibilityValue: { min, max, now: value, text },
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }) => onStep(nativeEvent.actionName === 'increment' ? 1 : -1),
});
