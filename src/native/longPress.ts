import type { PressableProps } from 'react-native';

/** Opens what a long press opens from the actions of a screen reader or a switch, too. `label` says what that is. */
export const getLongPressProps = (label: string, open: (() => void) | undefined): PressableProps =>
  open ? { accessibilityActions: [{ name: 'longpress', label }], onAccessibilityAction: () => open() } : {};
