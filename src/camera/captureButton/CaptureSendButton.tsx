/*
 * Draws one round button that is the shutter in capture mode and the send button in send mode.
 * Fingers, accessibility actions and the parent's ref all reach the same shutter, which decides
 * what a press does and calls back into the motion and the progress bar for its looks. Shutter and
 * motion are made once and read the newest props through a ref, so they keep their state across
 * renders. The drawing follows the motion's shared values, so it can move without React rendering
 * again.
 */
import { memo, type Ref, useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { AfterFirstScreen } from '../../core/AfterFirstScreen';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { t } from '../../i18n/t';
import { impact } from '../../native/haptics';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { colors } from '../../ui/colors';
import { arePressesHeld, holdPresses } from '../../ui/presses/presses';
import { SendGuard } from '../../ui/presses/SendGuard';
import { useTimeToLook } from '../../ui/presses/useTimeToLook';
import type { BorderProgressBarHandle } from '../viewfinder/BorderProgressBar';
import { useDeviceOrientationRotation } from '../viewfinder/DeviceOrientationProvider';
import { UI_TRANSITION_DURATION } from './captureButtonConstants';
import {
  type CaptureButtonMotion,
  createCaptureButtonMotion,
  getPressScale,
  MORPH_SPRING,
  OUTER_RING_FADE_DURATION,
  SendSubState,
} from './captureButtonMotion';
import { OuterRing } from './OuterRing';
import { SendFace } from './SendFace';
import { createShutter, type Shutter, type ShutterPage } from './shutter';
import { useShutterGesture } from './useShutterGesture';

/**
 * The presses that come from outside the button, such as those of the volume keys. The screen's
 * own tap, hold, release and slide are left out, as they belong to the gesture.
 */
export type CaptureSendButtonHandle = Pick<
  Shutter,
  'reset' | 'startLoading' | 'tap' | 'startLongPress' | 'releaseLongPress' | 'releaseLongPressFromTimeout'
>;

export interface CaptureSendButtonProps extends ShutterPage {
  ref?: Ref<CaptureSendButtonHandle>;
  mode: 'capture' | 'send';
  buttonSize: number;
  isRecording: boolean;
  /** Milliseconds of the longest recording. */
  maximumDuration: number;
  progressBarRef: { readonly current: BorderProgressBarHandle | null };
  onSendPress(): void;
  /** Nobody is chosen to send to. */
  isSendDisabled: boolean;
}

const ACTIONS = [{ name: 'activate' }];
const SHUTTER_LABELS = { PHOTO: 'take_a_photo', VIDEO: 'record_a_video' } as const;

/** The big round button: the shutter, and once there is a photo, the way to its friends. */
export function CaptureSendButton(props: CaptureSendButtonProps) {
  const { ref, mode, buttonSize, cameraType, isLoading, isRecording, isSendDisabled } = props;
  const { motion, shutter, onSendPress } = useShutter(props);
  useImperativeHandle(ref, () => shutter, [shutter]);

  const isSend = mode === 'send';
  // Loading and having no recipient both block sending, but only the second also dims the button.
  const canSend = !isLoading && !isSendDisabled;
  const look = useTimeToLook(isSend && !isLoading);
  const gesture = useShutterGesture({
    mode,
    cameraType,
    isLoading,
    isRecording,
    canSend,
    motion,
    shutter,
    onSendPress,
  });

  // The whole page changes back with the button: nothing is taken, or picked from the library, by the tap that sent.
  useLayoutEffect(() => {
    // This runs on mount in capture mode too. A layout effect puts the hold in place before the
    // changed page is painted.
    if (!isSend) holdPresses();
  }, [isSend]);
  useEffect(() => {
    // The spring settles without overshooting: critical damping for mass 1 and stiffness 815 is 2
    // × √815, about 57, and MORPH_SPRING uses 60.
    motion.morph.value = withSpring(isSend ? 1 : 0, MORPH_SPRING);
    motion.ringFade.value = withTiming(
      isSend ? 1 : 0,
      { duration: OUTER_RING_FADE_DURATION },
      (isFinished) => {
        'worklet';
        // isFinished is false when another animation cuts the fade short. Going back to capture
        // within the 250 ms therefore leaves the ring's movement alone, as it is in sight again.
        if (isFinished && isSend) motion.stopRing();
      },
    );
    // Takes the check mark away, so that the next photo meets the arrow again.
    if (!isSend) motion.showSendSubState(SendSubState.Default);
  }, [motion, isSend]);
  useEffect(() => {
    motion.buttonOpacity.value = withTiming(isSend && isSendDisabled ? 0.5 : 1, {
      duration: UI_TRANSITION_DURATION,
    });
  }, [motion, isSend, isSendDisabled]);

  /** For whoever presses it without a finger, such as with a switch. */
  const activate = () => {
    if (arePressesHeld()) return;
    // tap is also the way of the volume keys, so the capture is reported as hardware-tap, and a
    // photo press is drawn by the shutter itself.
    if (!isSend) return shutter.tap();
    // Once the sub-state is Sent, a second activation sends nothing until it returns to Default.
    // That is why Sent is set before onSendPress is called.
    if (!canSend || look.isWaiting || motion.sendSubState.value === SendSubState.Sent) return;
    motion.showSendSubState(SendSubState.Sent);
    onSendPress();
  };

  const buttonStyle = useAnimatedStyle(() => ({ opacity: motion.buttonOpacity.value }));
  return (
    <SendGuard look={look}>
      <GestureDetector gesture={gesture}>
        <Animated.View
          accessible
          accessibilityRole="button"
          accessibilityLabel={t(isSend ? 'send' : SHUTTER_LABELS[cameraType])}
          aria-disabled={isSend && !canSend}
          accessibilityActions={ACTIONS}
          onAccessibilityAction={activate}
          style={[styles.button, { width: buttonSize, height: buttonSize }, buttonStyle]}
        >
          <Face buttonSize={buttonSize} motion={motion} />
        </Animated.View>
      </GestureDetector>
    </SendGuard>
  );
}

interface FaceProps {
  buttonSize: number;
  motion: CaptureButtonMotion;
}

/** What moves by itself, and so isn't drawn again with each step of the capture. */
const Face = memo(function Face({ buttonSize, motion }: FaceProps) {
  const { accent } = useCameraThemeProps();
  const rotation = useDeviceOrientationRotation();
  const uprightStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.value}deg` }] }));
  // The motion stays the same object for the button's whole life, so accent is the only dependency
  // that can change.
  const centerStyle = useAnimatedStyle(() => {
    const { morph, sendProgress, centerScale, centerWhiteness, centerRadius } = motion;
    // getPressScale gives 1 at rest, 0.9 when depressed and 1 when sent, so this is 1.2, 1.08 and
    // 1.2. The disc is 82.5% of the button, and 82.5% × 1.2 fills 99% of it. Halfway through the
    // morph, an idle centre stands at 1 + (1.2 - 1) × 0.5 = 1.1.
    const sendScale = 1.2 * getPressScale(sendProgress.value);
    return {
      borderRadius: centerRadius.value,
      backgroundColor: interpolateColor(
        morph.value,
        [0, 1],
        [
          `rgba(255, 255, 255, ${centerWhiteness.value})`,
          interpolateColor(sendProgress.value, [1, 2], [colors.WHITE30, accent]),
        ],
      ),
      transform: [{ scale: centerScale.value + (sendScale - centerScale.value) * morph.value }],
    };
  }, [accent]);

  return (
    <>
      <Animated.View style={uprightStyle}>
        <OuterRing buttonSize={buttonSize} motion={motion}>
          <Animated.View style={[styles.center, centerStyle]} />
        </OuterRing>
      </Animated.View>
      <AfterFirstScreen>
        <SendFace buttonSize={buttonSize} motion={motion} />
      </AfterFirstScreen>
    </>
  );
});

/**
 * Builds the motion and the shutter in a state initializer, which keeps one pair for the life of
 * the component. A new shutter would forget a recording in progress. The callbacks must read
 * latest.current when they are called, since props captured here would stay those of the first
 * render.
 */
function useShutter(props: CaptureSendButtonProps) {
  const latest = useRef(props);
  useLayoutEffect(() => {
    latest.current = props;
  });
  const [parts] = useState(() => {
    const motion = createCaptureButtonMotion();
    // Looked up at each call because the bar may not be mounted; without it the button works on
    // and only the progress is not shown.
    const getProgressBar = () => latest.current.progressBarRef.current;
    const shutter = createShutter(() => latest.current, {
      showPhotoPress() {
        motion.press();
        motion.pulse();
      },
      showRecording() {
        motion.pulse();
        motion.record();
        getProgressBar()?.start(latest.current.maximumDuration);
      },
      showProcessing() {
        motion.spin();
        getProgressBar()?.reset();
      },
      // Also returns the send side to its arrow, so a reset from the parent clears a check mark as
      // well.
      rest() {
        motion.rest();
        motion.showSendSubState(SendSubState.Default);
        getProgressBar()?.reset();
      },
      vibrate() {
        if (androidHapticsEnabled()) impact('heavy');
      },
    });
    return { motion, shutter, onSendPress: () => latest.current.onSendPress() };
  });
  return parts;
}

const styles = StyleSheet.create({
  // Shows where the keyboard's focus is.
  button: { borderRadius: 999 },
  center: { width: '82.5%', height: '82.5%' },
});
