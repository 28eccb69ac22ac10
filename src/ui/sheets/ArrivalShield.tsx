import { useBottomSheet } from '@gorhom/bottom-sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Lies over the content of a sheet that still slides up: a finger there means what the sheet covers. */
export function ArrivalShield() {
  const { animatedIndex } = useBottomSheet();
  const [hasArrived, setArrived] = useState(false);
  useAnimatedReaction(
    () => animatedIndex.value > -0.02,
    (isUp, wasUp) => {
      if (isUp && !wasUp) scheduleOnRN(setArrived, true);
    },
  );
  return hasArrived ? null : <View style={StyleSheet.absoluteFill} />;
}
