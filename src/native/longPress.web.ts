import type { MouseEvent } from 'react';
import type { PressableProps } from 'react-native';

/** Opens what a long press opens with the context-menu key, too. */
export function getLongPressProps(_label: string, open: (() => void) | undefined): PressableProps {
  if (!open) return {};
  const menu = {
    onContextMenu(event: MouseEvent) {
      // It also comes with a finger's long press, which has opened it by then.
      if (event.defaultPrevented) return;
      event.preventDefault();
      open();
    },
  };
  return menu as PressableProps;
}
