/*
 * Carries a video from the press that starts it to the cropped and measured file that goes into
 * the capture state. One ref holds the running recording, and stopping, cancelling and unmounting
 * work through it. A start asks canCapture first, then dispatch, and only then the camera. A
 * finished file settles the button and the state before it is cropped, so neither waits for that
 * work.
 */
import { useCallback, useEffect, useRef } from 'react';
import { MediaTypes } from '../../core/mediaTypes';
import { generateCroppedUri } from '../../media/generateCroppedUri';
import { getFileSize } from '../../media/getFileSize';
import { toFileUri } from '../../media/toFileUri';
import {
  CAPTURE_BUTTON_SHOULD_RESET,
  type CaptureRefusal,
  type CaptureTrigger,
} from '../captureButton/captureTrigger';
import type { CameraSetup } from '../viewfinder/useCameraSetup';
import { type Recording, startRecording } from './recording';
import type { CaptureControl } from './useCapture';

interface Input extends Pick<CaptureControl, 'dispatch'> {
  camera: CameraSetup;
  canCapture(): boolean;
  onFailure(kind: 'video', cause: unknown): void;
  onCancelCapture(): void;
  /** Takes the capture button out of a recording that no finger or key has ended. */
  releaseButton(): void;
}

export function useVideoRecording({
  camera,
  canCapture,
  dispatch,
  onFailure,
  onCancelCapture,
  releaseButton,
}: Input) {
  const { videoOutput, preview, recordingConfig, config } = camera;
  const current = useRef<Recording>(undefined);
  // The ref is read at unmount, not when the effect runs, so the recording of that moment is the
  // one cancelled.
  useEffect(() => () => current.current?.cancel(), []);

  const onStopRecording = useCallback(
    (trigger: CaptureTrigger) => {
      // finish also comes here after a normal stop: the ref is empty by then, so the recorder
      // isn't stopped twice, but recordingStopped is dispatched again, with timeout as its
      // trigger.
      current.current?.stop();
      current.current = undefined;
      dispatch({ type: 'recordingStopped', trigger });
    },
    [dispatch],
  );

  const onCancelRecording = useCallback(() => {
    current.current?.cancel();
    current.current = undefined;
    onCancelCapture();
  }, [onCancelCapture]);

  const onStartRecording = useCallback(
    (trigger: CaptureTrigger): CaptureRefusal => {
      if (!canCapture()) return CAPTURE_BUTTON_SHOULD_RESET;
      // The state changes before the camera starts; if dispatch turns the start down, no recorder
      // is asked for and the button isn't told to reset.
      if (!dispatch({ type: 'recordingStarted', trigger })) return undefined;

      function endByItself() {
        releaseButton();
        onStopRecording('timeout');
      }
      async function finish(uri: string, duration: number) {
        // Nobody may have stopped it: the camera also goes off when the app is left or the phone rings.
        endByItself();
        try {
          const croppedUri = await generateCroppedUri(uri, config.video.outputSize);
          const fileSize = await getFileSize(toFileUri(croppedUri));
          const media = { type: MediaTypes.capturedVideo, uri, croppedUri, duration, fileSize };
          dispatch({ type: 'mediaReady', media });
        } catch (cause) {
          onFailure('video', new Error('Video file error', { cause }));
        }
      }

      // The handle is there at once, while the recorder is created only when the preview runs, so
      // a stop or cancel has something to act on during that wait.
      current.current = startRecording({
        output: { createRecorder: () => preview.untilRunning().then(videoOutput.createRecorder) },
        maximumDuration: recordingConfig.maximumDuration,
        onFinished: finish,
        onError: (cause) => onFailure('video', cause),
        onTimeLimit: endByItself,
      });
      return undefined;
    },
    [
      canCapture,
      dispatch,
      videoOutput,
      preview,
      recordingConfig,
      config,
      onFailure,
      releaseButton,
      onStopRecording,
    ],
  );

  return { onStartRecording, onStopRecording, onCancelRecording };
}
