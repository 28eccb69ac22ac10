// Stand-in: a plain shutter, of which a tap also starts and ends a recording, and a plain send button.
import { type Ref, useImperativeHandle } from 'react';
import { CaptureButton } from '../ui/CaptureButton';
import { SendButton } from '../ui/SendButton';
import type { BorderProgressBarHandle } from './BorderProgressBar';
import { HomeCameraType } from './cameraType';
import type { CaptureRefusal, CaptureTrigger } from './captureTrigger';

/**
 * What a parent can ask of the button through its ref. Only tap acts here; the other methods do
 * nothing, so callers can use the whole handle without checks.
 */
export interface CaptureSendButtonHandle {
  reset(): void;
  startLoading(): void;
  tap(): void;
  startLongPress(): void;
  releaseLongPress(): void;
  releaseLongPressFromTimeout(): void;
}

export interface CaptureSendButtonProps {
  ref?: Ref<CaptureSendButtonHandle>;
  mode: 'capture' | 'send';
  buttonSize: number;
  cameraType: HomeCameraType;
  /** The captured media is being processed. */
  isLoading: boolean;
  isRecording: boolean;
  /** Milliseconds of the longest recording. */
  maximumDuration: number;
  progressBarRef: { readonly current: BorderProgressBarHandle | null };
  onCapture(trigger: CaptureTrigger): Promise<CaptureRefusal>;
  /**
   * A truthy answer means that the recording was refused, and the progress bar then stays still.
   */
  onStartRecording(trigger: CaptureTrigger): CaptureRefusal;
  onStopRecording(trigger: CaptureTrigger): void;
  onCancelRecording(): void;
  onSendPress(): void;
  /** Nobody is chosen to send to. */
  isSendDisabled: boolean;
}

export function CaptureSendButton({
  ref,
  mode,
  isSendDisabled,
  onSendPress,
  ...capture
}: CaptureSendButtonProps) {
  const { cameraType, isLoading, isRecording, maximumDuration, progressBarRef } = capture;
  // With a camera type other than PHOTO, the first tap finds isRecording false and starts a
  // recording; unless refused, the bar runs for maximumDuration, say 10000 ms. The next tap finds
  // isRecording true, resets the bar and stops. While isLoading is true, taps are dropped, from
  // the screen and the hardware alike.
  const tap = (trigger: CaptureTrigger) => {
    if (isLoading) return;
    if (cameraType === HomeCameraType.PHOTO) {
      void capture.onCapture(trigger);
    } else if (isRecording) {
      progressBarRef.current?.reset();
      capture.onStopRecording(trigger);
    } else if (!capture.onStartRecording(trigger)) {
      progressBarRef.current?.start(maximumDuration);
    }
  };
  // No dependency list: the handle is made again after each draw, so a hardware tap sees the
  // current isRecording and isLoading.
  useImperativeHandle(ref, () => ({
    reset() {},
    startLoading() {},
    tap: () => tap('hardware-tap'),
    startLongPress() {},
    releaseLongPress() {},
    releaseLongPressFromTimeout() {},
  }));
  if (mode === 'capture') return <CaptureButton onPress={() => tap('software-tap')} />;
  return <SendButton enabled={!isSendDisabled} loading={false} sent={false} onPress={onSendPress} />;
}
