import { useCallback, useLayoutEffect, useMemo, useRef } from 'react';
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
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { PAGE_PITCH, THUMB_PITCH } from './dayMetrics';
import { focusCandidate, pagerSnapTarget, rubberBand, scrubberSnapTarget } from './pagerMotion';
import { findPlace } from './useFocusedMoment';

const SNAP = { duration: 300, easing: Easing.out(Easing.cubic) };

interface Input {
  seed: readonly HistoryEntry[];
  focusedIndex: number;
  /** Nothing takes the focus before. */
  isOpen: SharedValue<boolean>;
  /** Comes as soon as a photo is nearest, also while the finger still moves. */
  onFocusChange: (index: number) => void;
}

/** One position for the photos and for the strip below them, so that each follows a finger on the other. */
export function useSyncedPagerScrubber({ seed, focusedIndex, isOpen, onFocusChange }: Input) {
  const count = seed.length;
  const position = useSharedValue(focusedIndex);
  const startPosition = useSharedValue(focusedIndex);
  const lastFocusedIndex = useSharedValue(focusedIndex);
  /** Where the photos rest or are on their way to, and null while a finger has them. */
  const target = useSharedValue<number | null>(focusedIndex);

  const snapTo = useCallback(
    (index: number) => {
      'worklet';
      target.value = index;
      position.value = withTiming(index, SNAP);
    },
    [position, target],
  );

  // Photos that come or go before the one in view push it to another place, where it has to stay under the finger.
  const placed = useRef({ seed, focusedIndex });
  useLayoutEffect(() => {
    const former = placed.current;
    placed.current = { seed, focusedIndex };
    if (former.seed === seed) return;
    const shift = focusedIndex - former.focusedIndex;
    const goal = target.value;
    const newGoal = goal === null ? null : findPlace(seed, former.seed[goal]?.canonical_uid, goal);
    // Any write would stop a running snap where it is, even one of the same number.
    if (shift === 0 && newGoal === goal) return;
    startPosition.value += shift;
    position.value += shift;
    if (newGoal !== null) snapTo(newGoal);
  }, [seed, focusedIndex, position, startPosition, target, snapTo]);

  const gestures = useMemo(() => {
    const createPan = (pitch: number, snapTarget: typeof pagerSnapTarget) =>
      Gesture.Pan()
        .activeOffsetX([-10, 10])
        .failOffsetY([-10, 10])
        .onStart(({ translationX }) => {
          cancelAnimation(position);
          target.value = null;
          // The way that the finger took to begin would otherwise come as a jump.
          startPosition.value = position.value - translationX / pitch;
        })
        .onUpdate(({ translationX }) => {
          position.value = rubberBand(startPosition.value + translationX / pitch, count);
        })
        .onEnd(({ velocityX }) => {
          snapTo(snapTarget(position.value, velocityX, count));
        });
    const scrubberPanGesture = createPan(THUMB_PITCH, scrubberSnapTarget);
    const pagerPanGesture = createPan(PAGE_PITCH, pagerSnapTarget);
    return {
      scrubberPanGesture,
      pagerPanGesture: pagerPanGesture.requireExternalGestureToFail(scrubberPanGesture),
    };
  }, [count, position, startPosition, target, snapTo]);

  useAnimatedReaction(
    () => (isOpen.value ? focusCandidate(position.value, count) : null),
    (candidate) => {
      if (candidate === null || candidate === lastFocusedIndex.value) return;
      lastFocusedIndex.value = candidate;
      scheduleOnRN(onFocusChange, candidate);
    },
    [count, onFocusChange],
  );

  return { position, ...gestures, scrollToIndex: snapTo };
}
