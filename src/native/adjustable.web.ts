import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';
import type { Adjustable } from './adjustableTypes';

const STEPS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowLeft: -1 };

/** For a `View` whose value only fingers could change: lets a screen reader step through it, and the arrow keys. */
export function getAdjustableProps({ label, value, min = 0, max, text, onStep }: Adjustable): ViewProps {
  const keys = {
    onKeyDown(event: KeyboardEvent) {
      const step = STEPS[event.key];
      if (!step) return;
      // It would scroll the pages around it.
      event.preventDefault();
      onStep(step);
    },
  };
  return {
    ...keys,
    role: 'slider',
    tabIndex: 0,
    'aria-label': label,
    'aria-valuemin': min,
    'aria-valuemax': max,
    'aria-valuenow': value,
    'aria-valuetext': text,
  };
}
