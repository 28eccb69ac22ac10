import type { AlertButton } from 'react-native';

let cancellations = 0;

/** The phone's alerts can't be closed. What has a "Cancel" among those that are open now takes any answer for that. */
export function cancelAlerts() {
  cancellations++;
}

/** The buttons of an alert that opens now. */
export function untilCancelled(buttons: AlertButton[]): AlertButton[] {
  const cancel = buttons.find(({ style }) => style === 'cancel');
  if (!cancel) return buttons;
  const asked = cancellations;
  return buttons.map((button) => ({
    ...button,
    onPress: () => (asked === cancellations ? button : cancel).onPress?.(),
  }));
}
