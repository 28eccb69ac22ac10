import { useBottomSheetModalInternal } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Whether the host that shows sheets has been laid out: one presented before then has no room to open in. */
export function useSheetHostMeasured(): boolean {
  const { containerLayoutState } = useBottomSheetModalInternal();
  const [measured, setMeasured] = useState(false);
  useAnimatedReaction(
    () => containerLayoutState.value.height > 0,
    (current, previous) => {
      if (current !== previous) scheduleOnRN(setMeasured, current);
    },
  );
  return measured;
}
