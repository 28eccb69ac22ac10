import { Easing, makeMutable, withDelay, withRepeat, withSpring, withTiming } from 'react-native-reanimated';
import { UI_TRANSITION_DURATION } from './captureButtonConstants';

/** The white disc of the shutter. */
interface CenterLook {
  scale: number;
  borderRadius: number;
  whiteness: number;
}

const IDLE: CenterLook = { scale: 1, borderRadius: 100, whiteness: 1 };
const DEPRESSED: CenterLook = { scale: 0.85, borderRadius: 100, whiteness: 0.4 };
const RECORDING: CenterLook = { scale: 0.5, borderRadius: 18, whiteness: 1 };
const PROCESSING: CenterLook = { scale: 1, borderRadius: 100, whiteness: 0.4 };

export const SendSubState = { Default: 0, Depressed: 1, Sent: 2 } as const;
export type SendSubState = (typeof SendSubState)[keyof typeof SendSubState];

const STEP = { duration: UI_TRANSITION_DURATION };
const QUICK = UI_TRANSITION_DURATION / 2;
const SEND_TRANSITION_DURATION = 140;
const CHECKMARK_APPEAR_DELAY = 80;
export const OUTER_RING_FADE_DURATION = 250;
export const MORPH_SPRING = { mass: 1, stiffness: 815, damping: 60 };

/** The send button shrinks under the finger, by its animated sub-state. */
export function getPressScale(sendProgress: number) {
  'worklet';
  return 1 - 0.1 * (1 - Math.abs(sendProgress - 1));
}

export type CaptureButtonMotion = ReturnType<typeof createCaptureButtonMotion>;

/**
 * All that moves on the capture button, and the ways in which it moves. Each way runs where the fingers
 * are read, so the button answers a touch even while the app is busy with the photo.
 */
export function createCaptureButtonMotion() {
  const values = {
    centerScale: makeMutable(IDLE.scale),
    centerRadius: makeMutable(IDLE.borderRadius),
    centerWhiteness: makeMutable(IDLE.whiteness),
    ringScale: makeMutable(1),
    ringOpacity: makeMutable(1),
    spinnerOpacity: makeMutable(0),
    spinnerRotation: makeMutable(0),
    /** 0 shows the shutter, 1 the send button. */
    morph: makeMutable(0),
    /** 1 while the send button has taken the ring's place. */
    ringFade: makeMutable(0),
    buttonOpacity: makeMutable(1),
    sendSubState: makeMutable<SendSubState>(SendSubState.Default),
    /** Follows the sub-state from number to number. */
    sendProgress: makeMutable(0),
    checkmarkOpacity: makeMutable(0),
    checkmarkScale: makeMutable(0.2),
  };
  const { ringScale, ringOpacity, spinnerOpacity, spinnerRotation } = values;

  function moveCenter({ scale, borderRadius, whiteness }: CenterLook, duration: number) {
    'worklet';
    values.centerScale.value = withTiming(scale, { duration });
    values.centerRadius.value = withTiming(borderRadius, { duration: duration / 10 });
    values.centerWhiteness.value = withTiming(whiteness, { duration });
  }

  return {
    ...values,
    press() {
      'worklet';
      moveCenter(DEPRESSED, QUICK);
    },
    pulse() {
      'worklet';
      ringScale.value = withRepeat(withTiming(1.08, { duration: 400 }), -1, true);
      ringOpacity.value = withDelay(400, withRepeat(withTiming(0.4, { duration: 400 }), -1, true));
    },
    record() {
      'worklet';
      moveCenter(RECORDING, UI_TRANSITION_DURATION);
    },
    spin() {
      'worklet';
      moveCenter(PROCESSING, QUICK);
      for (const value of [ringScale, ringOpacity, spinnerOpacity]) value.value = withTiming(1, STEP);
      spinnerRotation.value = 0;
      spinnerRotation.value = withRepeat(withTiming(360, { duration: 800, easing: Easing.linear }), -1);
    },
    rest() {
      'worklet';
      moveCenter(IDLE, QUICK);
      for (const value of [ringScale, ringOpacity]) value.value = withTiming(1, STEP);
      for (const value of [spinnerOpacity, spinnerRotation]) value.value = withTiming(0, STEP);
    },
    /** For a ring out of sight, whose movement would go on for nobody. */
    stopRing() {
      'worklet';
      for (const value of [ringScale, ringOpacity]) value.value = 1;
      for (const value of [spinnerOpacity, spinnerRotation]) value.value = 0;
    },
    showSendSubState(state: SendSubState) {
      'worklet';
      const isSent = state === SendSubState.Sent;
      const timing = { duration: SEND_TRANSITION_DURATION };
      values.sendSubState.value = state;
      values.sendProgress.value = withTiming(state, timing);
      values.checkmarkOpacity.value = isSent
        ? withDelay(CHECKMARK_APPEAR_DELAY, withTiming(1, timing))
        : withTiming(0, timing);
      values.checkmarkScale.value = withSpring(isSent ? 1 : 0.2, {
        duration: UI_TRANSITION_DURATION,
        dampingRatio: 0.5,
      });
    },
  };
}
