/*
 * Takes a photo when the capture button is triggered and reports its course through dispatch:
 * photoStarted first, then mediaReady, cancelled or a call of onFailure. With the front camera and
 * the flash on, the screen serves as the lamp: an overlay and full brightness come first, and the
 * photo follows after a short wait. In all other cases the photo is taken at once. Traces are
 * opened and closed around both ways.
 */
import { useCallback } from 'react';
import { type SharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { delay } from '../core/async';
import { MediaTypes } from '../core/mediaTypes';
import { endTrace, endTraceOnFlag, startTrace, startTraceOnFlag } from '../core/traces';
import { restoreBrightness, setBrightness } from '../native/brightness';
import { getApiLevel } from '../native/device';
import { captureMessage } from '../native/sentry';
import { useTopLevelHeaderOpacity } from '../navigation/HomeTabsChrome';
import { CAPTURE_BUTTON_SHOULD_RESET, type CaptureRefusal, type CaptureTrigger } from './captureTrigger';
import { needsFullCapture, takePhoto } from './photoCapture';
import type { CameraSetup } from './useCameraSetup';
import type { CaptureControl } from './useCapture';

/**
 * Milliseconds for which the screen is lit before the photo is taken.
 */
const FLASH_BEFORE_PHOTO = 200;
/**
 * Counted from the brightening, not from the photo: with 200 ms of waiting, the screen stays
 * bright for 600 ms after the photo is asked for.
 */
const BRIGHT_TIME = 800;
/**
 * A photo goes on without the brightness if changing it fails.
 */
const ignore = () => {};

interface Input extends Pick<CaptureControl, 'dispatch'> {
  camera: CameraSetup;
  canCapture(): boolean;
  onFailure(kind: 'photo', cause: unknown): void;
  fauxFlashOpacity: SharedValue<number>;
}

export function usePhotoCapture({ camera, canCapture, dispatch, onFailure, fauxFlashOpacity }: Input) {
  const topLevelHeaderOpacity = useTopLevelHeaderOpacity();

  return useCallback(
    async (trigger: CaptureTrigger): Promise<CaptureRefusal> => {
      const { cameraRef, cameraPosition, flashAvailable, flashMode, config, photoOutput } = camera;
      // Only this refusal tells the button to reset. If dispatch turns photoStarted down, the
      // answer is undefined, as after a photo.
      if (!canCapture()) return CAPTURE_BUTTON_SHOULD_RESET;
      const pressTime = performance.now();
      if (!dispatch({ type: 'photoStarted' })) return undefined;
      startTrace('capture-full');

      async function photograph() {
        // Looked up only now, because the wait for the front flash lies between the press and this
        // point. The photo has already been started in the state, so it has to be cancelled there.
        if (!cameraRef.current) {
          captureMessage('Camera ref is null in captureButtonOnPress');
          dispatch({ type: 'cancelled' });
          return;
        }
        const backFlash = flashAvailable && cameraPosition === 'back' && flashMode === 'on';
        const fullCapture = needsFullCapture({
          apiLevel: getApiLevel(),
          captureMethod: config.captureMethod,
          backFlash,
        });
        const startTime = performance.now();
        try {
          const photo = await takePhoto({
            camera: cameraRef.current,
            output: photoOutput,
            backFlash,
            fullCapture,
          });
          if (!photo.path) throw new Error('Photo path is null');
          const { path, width, height, isMirrored, captureMethod } = photo;
          // Both times end when the file is there. If the press is at 0, the call at 210 and the
          // photo at 510 ms, tapToRender is 510 and methodCallToRender 300, so only the first
          // includes the wait for the flash.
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
      }

      async function photographWithFrontFlash() {
        startTrace('capture_with_flash');
        fauxFlashOpacity.value = 1;
        topLevelHeaderOpacity.value = 0;
        setBrightness(1).catch(ignore);
        // Runs on its own timer, so the brightness also comes back when the photo fails.
        setTimeout(() => restoreBrightness().catch(ignore), BRIGHT_TIME);
        await delay(FLASH_BEFORE_PHOTO);
        await photograph();
        endTrace('capture_with_flash');
        startTrace('capture-preview');
        // The overlay stays for 500 ms after the attempt and fades for 650, so it is gone after
        // 1150 ms. A failed photo gets here too, since photograph handles its own errors.
        fauxFlashOpacity.value = withDelay(500, withTiming(0, { duration: 650 }));
      }

      if (cameraPosition === 'front' && flashMode === 'on') {
        // Not awaited: the button gets its answer at once, whereas without the front flash it
        // waits until the photo is done.
        void photographWithFrontFlash();
        return undefined;
      }
      startTrace('capture');
      startTraceOnFlag('capture_', 2);
      await photograph();
      endTrace('capture');
      endTraceOnFlag('capture_', 2);
      startTrace('capture-preview');
      return undefined;
    },
    [camera, canCapture, dispatch, onFailure, fauxFlashOpacity, topLevelHeaderOpacity],
  );
}
