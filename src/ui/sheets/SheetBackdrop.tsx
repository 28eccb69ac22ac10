/*
 * Draws the black layer behind a sheet and tells SheetLayer whether the sheet covers what lies
 * below. The fade follows animatedIndex in a worklet, while the covering state goes through
 * scheduleOnRN into React state. If the sheet is dismissable, a press on the layer closes it.
 */
import { type BottomSheetBackdropProps, useBottomSheet, useBottomSheetInternal } from '@gorhom/bottom-sheet';
import { useContext } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../i18n/t';
import { SetSheetCoversContext } from './SheetLayer';

interface Props extends BottomSheetBackdropProps {
  opacity: number;
  dismissable: boolean;
}

/** Hides what lies beneath a sheet. From the moment the sheet goes down, touches reach it again. */
export function SheetBackdrop({ animatedIndex, opacity, dismissable }: Props) {
  const { close } = useBottomSheet();
  const { animatedAnimationState } = useBottomSheetInternal();
  const setCovers = useContext(SetSheetCoversContext);
  // Goes by the index the sheet is heading for, not the one it has reached: a target of -1 reports
  // false as soon as closing starts.
  useAnimatedReaction(
    () => animatedAnimationState.value.nextIndex,
    (next, previous) => {
      // At rest it has none.
      if (next !== undefined && next !== previous) scheduleOnRN(setCovers, next > -1);
    },
  );
  // With opacity 0.5, index -0.5 gives 0.25; the clamp keeps 0.5 at snap points above 0.
  const fade = useAnimatedStyle(
    () => ({ opacity: interpolate(animatedIndex.value, [-1, 0], [0, opacity], 'clamp') }),
    [opacity],
  );

  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, fade]}>
      {dismissable && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('dismiss')}
          style={StyleSheet.absoluteFill}
          onPress={() => close()}
        />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ backdrop: { backgroundColor: 'black' } });
