import { useCallback, useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { PAGE_PITCH, THUMB_PITCH } from './dayMetrics';
import { focusCandidate, pagerSnapTarget, rubberBand, scrubberSnapTarget } from './pagerMotion';

const SNAP = { duration: 300, easing: Easing.out(Easing.cubic) };

interface Input {
  count: number;
  initialIndex: number;
  /** Nothing takes the focus before. */
  isOpen: SharedValue<boolean>;
  /** Comes as soon as a photo is nearest, also while the finger still moves. */
  onFocusChange: (index: number) => void;
}

/** One position for the photos and for the strip below them, so that each follows a finger on the other. */
export function useSyncedPagerScrubber({ count, initialIndex, isOpen, onFocusChange }: Input) {
  const position = useSharedValue(initialIndex);
  const startPosition = useSharedValue(initialIndex);
  const lastFocusedIndex = useSharedValue(initialIndex);

  const gestures = useMemo(() => {
    const createPan = (pitch: number, snapTarget: typeof pagerSnapTarget) =>
      Gesture.Pan()
        .activeOffsetX([-10, 10])
        .failOffsetY([-10, 10])
        .onStart(({ translationX }) => {
          cancelAnimation(position);
          // The way that the finger took to begin would otherwise come as a jump.
          startPosition.value = position.value - translationX / pitch;
        })
        .onUpdate(({ translationX }) => {
          position.value = rubberBand(startPosition.value + translationX / pitch, count);
        })
        .onEnd(({ velocityX }) => {
          position.value = withTiming(snapTarget(position.value, velocityX, count), SNAP);
        });
    const scrubberPanGesture = createPan(THUMB_PITCH, scrubberSnapTarget);
    const pagerPanGesture = createPan(PAGE_PITCH, pagerSnapTarget);
    return {
      scrubberPanGesture,
      pagerPanGesture: pagerPanGesture.requireExternalGestureToFail(scrubberPanGesture),
    };
  }, [count, position, startPosition]);

  useAnimatedReaction(
    () => (isOpen.value ? focusCandidate(position.value, count) : null),
    (candidate) => {
      if (candidate === null || candidate === lastFocusedIndex.value) return;
      lastFocusedIndex.value = candidate;
      scheduleOnRN(onFocusChange, candidate);
    },
    [count, onFocusChange],
  );

  const scrollToIndex = useCallback(
    (index: number) => {
      position.value = withTiming(index, SNAP);
    },
    [position],
  );

  return { position, ...gestures, scrollToIndex };
}
