import { useEffect, useMemo } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector, type NativeGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { t } from '../../../i18n/t';
import { getAdjustableProps } from '../../../native/adjustable';
import { MAX_STARS, Stars } from '../../display/review/Stars';
import { calculateRating, calculateRatingFromStarIndex } from './ratings';

const STEP = 0.5;

interface Props {
  rating: number;
  onChange: (rating: number) => void;
  /** On the interface thread: a finger has come down on the stars, or left them. */
  onTouch: (isTouched: boolean) => void;
  /** A gesture around the stars that waits while a finger slides over them. */
  blocks?: NativeGesture;
  size: number;
}

/** Stars to tap, or to slide a finger over. */
export function StarRatingSelector({ rating, onChange, onTouch, blocks, size }: Props) {
  const shown = useSharedValue(rating);
  const width = useSharedValue(0);
  useEffect(() => {
    shown.value = rating;
  }, [rating, shown]);

  const gesture = useMemo(() => {
    const commit = (chosen: number) => {
      'worklet';
      shown.value = chosen;
      scheduleOnRN(onChange, chosen);
    };
    const slide = ({ x }: { x: number }) => {
      'worklet';
      if (width.value > 0) shown.value = calculateRating(x / width.value);
    };
    const tap = Gesture.Tap()
      .onBegin(() => onTouch(true))
      .onEnd(({ x }) => commit(calculateRatingFromStarIndex(x / width.value)))
      .onFinalize(() => onTouch(false));
    const pan = Gesture.Pan()
      .onStart((event) => {
        onTouch(true);
        slide(event);
      })
      .onUpdate(slide)
      .onEnd(() => commit(shown.value))
      .onFinalize(() => onTouch(false));
    if (blocks) pan.blocksExternalGesture(blocks);
    return Gesture.Race(tap, pan);
  }, [shown, width, onChange, onTouch, blocks]);

  return (
    <GestureDetector gesture={gesture} touchAction="none">
      <View
        {...getAdjustableProps({
          label: t('caption_review'),
          value: rating,
          max: MAX_STARS,
          text: `${rating} / ${MAX_STARS}`,
          onStep: (by) => onChange(Math.min(Math.max(rating + by * STEP, 0), MAX_STARS)),
        })}
        onLayout={({ nativeEvent }) => {
          width.value = nativeEvent.layout.width;
        }}
        // Else a browser presses once more what the finger has left, and by then that is the comment.
        onTouchEnd={(event) => event.preventDefault()}
      >
        <Stars rating={shown} size={size} />
      </View>
    </GestureDetector>
  );
}
