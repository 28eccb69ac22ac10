// Stand-in: a plain shutter and a plain send button, without recording, gestures or animation.
import { type Ref, useImperativeHandle } from 'react';
import { CaptureButton } from '../ui/CaptureButton';
import { SendButton } from '../ui/SendButton';
import type { BorderProgressBarHandle } from './BorderProgressBar';
import type { HomeCameraType } from './cameraType';
import type { CaptureRefusal, CaptureTrigger } from './captureTrigger';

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
  isLoading,
  isSendDisabled,
  onCapture,
  onSendPress,
}: CaptureSendButtonProps) {
  useImperativeHandle(ref, () => ({
    reset() {},
    startLoading() {},
    tap: () => void onCapture('hardware-tap'),
    startLongPress() {},
    releaseLongPress() {},
    releaseLongPressFromTimeout() {},
  }));
  if (mode === 'capture') return <CaptureButton onPress={() => !isLoading && onCapture('software-tap')} />;
  return <SendButton enabled={!isSendDisabled} loading={false} sent={false} onPress={onSendPress} />;
}
