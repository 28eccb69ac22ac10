import { useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** In item widths; what is further from the middle can't be seen. */
const PAGER_ITEM_VISIBILITY_THRESHOLD = 2.5;

/** Whether the item is close enough to the middle of the row to be drawn. */
export function useIsNear(index: number, scrollX: SharedValue<number>, itemWidth: number) {
  const [isNear, setNear] = useState(false);
  useAnimatedReaction(
    () => Math.abs(scrollX.value - index * itemWidth) < PAGER_ITEM_VISIBILITY_THRESHOLD * itemWidth,
    (isNow, wasBefore) => {
      if (isNow !== wasBefore) scheduleOnRN(setNear, isNow);
    },
    [index, itemWidth],
  );
  return isNear;
}
