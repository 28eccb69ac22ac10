/*
 * Builds the one gesture that the capture button listens to: sending, filming or taking a photo,
 * as the mode and the camera type say. The callbacks run as worklets, so the button moves through
 * the motion object without waiting for React, while the shutter's functions and onSendPress are
 * handed over with scheduleOnRN. The gesture is rebuilt when an input changes, which is why the
 * builders may take isRecording and isLoading as plain values.
 */
import { useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { HomeCameraType } from '../viewfinder/cameraType';
import { type CaptureButtonMotion, SendSubState } from './captureButtonMotion';
import type { Shutter } from './shutter';

interface Input {
  mode: 'capture' | 'send';
  cameraType: HomeCameraType;
  isLoading: boolean;
  isRecording: boolean;
  canSend: boolean;
  motion: CaptureButtonMotion;
  shutter: Shutter;
  onSendPress(): void;
}

/** Distances that a finger may wander, in points. */
const TAP_DISTANCE = 100;
const HOLD_DISTANCE = 200;
/** Milliseconds after which a press on the video shutter is a hold. */
const HOLD_AFTER = 300;

/**
 * The tap fails once the finger stays down longer than maxDuration, strays over 100 points or
 * leaves the button. A failed tap still reaches onFinalize, with false as its second argument.
 */
const createTap = (maxDuration: number) =>
  Gesture.Tap().maxDuration(maxDuration).maxDistance(TAP_DISTANCE).shouldCancelWhenOutside(true);

/** What the capture button listens for. */
export function useShutterGesture({
  mode,
  cameraType,
  isLoading,
  isRecording,
  canSend,
  motion,
  shutter,
  onSendPress,
}: Input) {
  return useMemo(() => {
    const gesture =
      mode === 'send'
        ? createSendGesture(motion, onSendPress).enabled(canSend)
        : cameraType === HomeCameraType.VIDEO
          ? createVideoGesture(motion, shutter, !isLoading, isRecording)
          : createPhotoGesture(motion, shutter).enabled(!isLoading);
    // A finger that slides off the button would otherwise scroll the page to the history.
    return Gesture.Simultaneous(gesture, Gesture.Pan());
  }, [mode, cameraType, isLoading, isRecording, canSend, motion, shutter, onSendPress]);
}

const createPhotoGesture = (motion: CaptureButtonMotion, { tapOnScreen, reset }: Shutter) =>
  createTap(5000)
    .onBegin(motion.press)
    .onFinalize((_, isTap) => {
      'worklet';
      // A press that doesn't become a tap has to end in reset, or the press begun in onBegin would
      // stay unanswered.
      if (isTap) motion.pulse();
      scheduleOnRN(isTap ? tapOnScreen : reset);
    });

const createSendGesture = (
  { sendSubState, showSendSubState }: CaptureButtonMotion,
  onSendPress: () => void,
) =>
  createTap(20_000)
    .onBegin(() => {
      'worklet';
      // A touch after the photo has been sent must not show Depressed over Sent.
      if (sendSubState.value !== SendSubState.Sent) showSendSubState(SendSubState.Depressed);
    })
    .onFinalize((_, isTap) => {
      'worklet';
      // Only the first of two quick taps finds the photo unsent.
      if (sendSubState.value === SendSubState.Sent) return;
      showSendSubState(isTap ? SendSubState.Sent : SendSubState.Default);
      if (isTap) scheduleOnRN(onSendPress);
    });

function createVideoGesture(
  { press, rest }: CaptureButtonMotion,
  { tapOnScreen, holdOnScreen, releaseOnScreen, slideOffScreen }: Shutter,
  isEnabled: boolean,
  isRecording: boolean,
) {
  const tap = createTap(HOLD_AFTER)
    .enabled(isEnabled)
    .onBegin(() => {
      'worklet';
      // During a recording the press and rest motions are both left out, yet a tap still reaches
      // tapOnScreen.
      if (!isRecording) press();
    })
    .onFinalize((_, isTap) => {
      'worklet';
      if (isTap) scheduleOnRN(tapOnScreen);
      else if (!isRecording) rest();
    });
  // The tap gives up at the same 300 milliseconds at which the hold begins: a touch of 250 is a
  // tap, one of 400 a hold.
  const hold = Gesture.LongPress()
    .minDuration(HOLD_AFTER)
    .maxDistance(HOLD_DISTANCE)
    .shouldCancelWhenOutside(true)
    .enabled(isEnabled)
    .onStart(() => {
      'worklet';
      scheduleOnRN(holdOnScreen);
    })
    .onEnd((_, isRelease) => {
      'worklet';
      // Runs only for a hold that had started. The flag is false when the hold was cut off, for
      // instance by a finger that left the button.
      scheduleOnRN(isRelease ? releaseOnScreen : slideOffScreen);
    });
  const slide = Gesture.Pan()
    .enabled(isEnabled)
    .onEnd(() => {
      'worklet';
      scheduleOnRN(slideOffScreen);
    });
  // The order is a ranking: the hold waits for the tap to fail, and the slide waits for both.
  return Gesture.Exclusive(tap, hold, slide);
}
