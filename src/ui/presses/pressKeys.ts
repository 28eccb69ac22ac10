import type { KeyboardEvent } from 'react';
import { Platform } from 'react-native';
import { getFocusedField } from '../../native/keyboard';

/**
 * A browser's keys press whatever has the focus, also beneath a shield. These props of a view ask `mayPress` about
 * each such press of what stands in it. In a field the keys only write.
 */
export const guardPressKeys = (mayPress: () => boolean) =>
  Platform.OS === 'web' && {
    onKeyDownCapture(event: KeyboardEvent) {
      if (!['Enter', ' '].includes(event.key) || getFocusedField() || mayPress()) return;
      event.preventDefault();
      event.stopPropagation();
    },
  };
