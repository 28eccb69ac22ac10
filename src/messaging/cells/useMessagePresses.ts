import { useRef } from 'react';
import { impact } from '../../native/haptics';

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
  return {
    delayLongPress: 300,
    onLongPress:
      onLongPress &&
      (() => {
        impact('medium');
        onLongPress();
      }),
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
