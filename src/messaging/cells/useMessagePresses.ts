import { useRef } from 'react';
import { t } from '../../i18n/t';
import { impact } from '../../native/haptics';
import { getLongPressProps } from '../../native/longPress';
import { holdPresses } from '../../ui/presses/presses';

export interface MessagePresses {
  onLongPress?: () => void;
  /** Comes once it can't become a double tap any more. */
  onTap?: () => void;
  onDoubleTap?: () => void;
  /** The longest time between the two taps. */
  doubleTapMillis?: number;
}

/** What a message answers to, for the `Pressable` that it is drawn in. */
export function useMessagePresses({
  onLongPress,
  onTap,
  onDoubleTap,
  doubleTapMillis = 400,
}: MessagePresses) {
  const lastTap = useRef(Number.NEGATIVE_INFINITY);
  const waitingTap = useRef<ReturnType<typeof setTimeout>>(undefined);
  const openMenu =
    onLongPress &&
    (() => {
      impact('medium');
      // The menu is drawn a moment later, and the finger may be up by then.
      holdPresses();
      onLongPress();
    });
  return {
    ...getLongPressProps(t('more'), openMenu),
    delayLongPress: 300,
    // Without one, the end of a long press would count as a tap.
    onLongPress: openMenu ?? (() => {}),
    onPress: onDoubleTap
      ? () => {
          const now = performance.now();
          const isSecond = now - lastTap.current <= doubleTapMillis;
          lastTap.current = isSecond ? Number.NEGATIVE_INFINITY : now;
          clearTimeout(waitingTap.current);
          if (!isSecond) {
            if (onTap) waitingTap.current = setTimeout(onTap, doubleTapMillis);
            return;
          }
          impact('light');
          onDoubleTap();
        }
      : onTap,
  };
}
