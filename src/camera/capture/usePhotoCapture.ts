/*
 * Takes a photo from the press to the `mediaReady` event. The returned function checks the
 * conditions, claims the stage with `photoStarted` and picks the way: with the front flash, the
 * photo is taken while the screen is lit, otherwise at once. Both use `photograph`, which reports
 * its result through `dispatch` or `onFailure`.
 */
import { useCallback } from 'react';
import { MediaTypes } from '../../core/mediaTypes';
import { endTrace, endTraceOnFlag, startTrace, startTraceOnFlag } from '../../core/traces';
import { getApiLevel } from '../../native/device';
import { captureMessage } from '../../native/sentry';
import {
  CAPTURE_BUTTON_SHOULD_RESET,
  type CaptureRefusal,
  type CaptureTrigger,
} from '../captureButton/captureTrigger';
import type { PageMotion } from '../usePageMotion';
import type { CameraSetup } from '../viewfinder/useCameraSetup';
import { photographWithFrontFlash } from './frontFlash';
import { needsFullCapture, takePhoto } from './photoCapture';
import type { CaptureControl } from './useCapture';

interface Input extends Pick<CaptureControl, 'dispatch'> {
  camera: CameraSetup;
  motion: PageMotion;
  canCapture(): boolean;
  onCancelCapture(): void;
  onFailure(kind: 'photo', cause: unknown): void;
}

export function usePhotoCapture({ camera, motion, canCapture, dispatch, onCancelCapture, onFailure }: Input) {
  const { cameraRef, preview, cameraPosition, flashAvailable, flashMode, config, photoOutput } = camera;
  const { captureMethod: wantedMethod } = config;
  // Only the back needs a real flash. At the front the screen gives the light, so `flashAvailable`
  // false with the mode on still lights the face.
  const backFlash = flashAvailable && cameraPosition === 'back' && flashMode === 'on';
  const frontFlash = cameraPosition === 'front' && flashMode === 'on';

  const photograph = useCallback(
    async (pressTime: number, trigger: CaptureTrigger) => {
      // Checked again, because the front flash waits before it calls this and the camera may be
      // gone by then. The stage is already claimed, so it has to be cancelled.
      if (!cameraRef.current) {
        captureMessage('Camera ref is null in captureButtonOnPress');
        onCancelCapture();
        return;
      }
      await preview.untilRunning();
      // Taken after the wait for the preview. With a press at 1000, this at 1300 and the file at
      // 1700, `tapToRender` is 700 and `methodCallToRender` 400.
      const startTime = performance.now();
      try {
        const { path, width, height, isMirrored, captureMethod } = await takePhoto({
          camera: cameraRef.current,
          output: photoOutput,
          backFlash,
          fullCapture: needsFullCapture({
            apiLevel: getApiLevel(),
            captureMethod: wantedMethod,
            backFlash,
          }),
        });
        const now = performance.now();
        dispatch({
          type: 'mediaReady',
          media: { type: MediaTypes.capturedImage, uri: `file://${path}`, width, height },
          information: {
            tapToRender: now - pressTime,
            methodCallToRender: now - startTime,
            captureMethod,
            isMirrored,
            captureTriggerStart: trigger,
            captureTriggerEnd: null,
          },
        });
      } catch (cause) {
        onFailure('photo', cause);
      }
    },
    [cameraRef, preview, photoOutput, backFlash, wantedMethod, dispatch, onCancelCapture, onFailure],
  );

  return useCallback(
    async (trigger: CaptureTrigger): Promise<CaptureRefusal> => {
      const pressTime = performance.now();
      // Asked before the dispatch, so a refused press leaves the stage alone and only the button
      // has to go back.
      if (!canCapture()) return CAPTURE_BUTTON_SHOULD_RESET;
      // The capture can't start a photo now. The button isn't told to reset, as it may belong to
      // the capture under way.
      if (!dispatch({ type: 'photoStarted' })) return undefined;
      startTrace('capture-full');

      if (frontFlash) {
        // Not awaited, so the press is answered while the light is still on.
        void photographWithFrontFlash(motion, () => photograph(pressTime, trigger));
        return undefined;
      }
      startTrace('capture');
      startTraceOnFlag('capture_', 2);
      await photograph(pressTime, trigger);
      endTrace('capture');
      endTraceOnFlag('capture_', 2);
      startTrace('capture-preview');
      return undefined;
    },
    [canCapture, dispatch, frontFlash, photograph, motion],
  );
}
