import { useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Up to `radius` entries on both sides of the position: what is mounted of a long row. */
export function useWindowed<Entry>(
  entries: readonly Entry[],
  { position, radius }: { position: SharedValue<number>; radius: number },
): { entry: Entry; index: number }[] {
  const [center, setCenter] = useState(() => Math.round(position.value));
  useAnimatedReaction(
    () => Math.round(position.value),
    (rounded, previous) => {
      if (rounded !== previous) scheduleOnRN(setCenter, rounded);
    },
  );
  const inside = Math.min(Math.max(center, 0), Math.max(entries.length - 1, 0));
  const first = Math.max(0, inside - radius);
  return entries.slice(first, inside + radius + 1).map((entry, offset) => ({ entry, index: first + offset }));
}
