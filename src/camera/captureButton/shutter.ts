import { HomeCameraType } from '../viewfinder/cameraType';
import type { CaptureRefusal, CaptureTrigger } from './captureTrigger';

/** What the shutter needs to know and to ask of the camera page, as it is at the moment of a press. */
export interface ShutterPage {
  cameraType: HomeCameraType;
  /** The captured media is on its way to the screen. */
  isLoading: boolean;
  onCapture(trigger: CaptureTrigger): Promise<CaptureRefusal>;
  onStartRecording(trigger: CaptureTrigger): CaptureRefusal;
  onStopRecording(trigger: CaptureTrigger): void;
  onCancelRecording(): void;
}

/** What a press looks and feels like. */
export interface ShutterLook {
  showPhotoPress(): void;
  showRecording(): void;
  showProcessing(): void;
  rest(): void;
  vibrate(): void;
}

/** A recording that a finger or a volume key keeps going belongs to it; nothing else may end it. */
type Recording = 'none' | 'free' | 'heldOnScreen' | 'heldByKey';

/** A finger that bounces must not end the recording that it has just begun. */
const LEAST_TIME_BETWEEN_TAPS = 200;

/** A finger that lets go sooner was only a slow tap: what it has recorded until then may hold no picture yet. */
const SHORTEST_HOLD = 300;

/** The rules of the shutter: what each press, hold and release does. */
export function createShutter(getPage: () => ShutterPage, look: ShutterLook) {
  let recording: Recording = 'none';
  let lastTapTime = Number.NEGATIVE_INFINITY;
  let heldSince = Number.NEGATIVE_INFINITY;

  function reset() {
    recording = 'none';
    look.rest();
  }

  async function takePhoto(trigger: CaptureTrigger) {
    look.vibrate();
    if (await getPage().onCapture(trigger)) reset();
  }

  function start(kind: Recording, trigger: CaptureTrigger) {
    recording = kind;
    look.showRecording();
    look.vibrate();
    if (getPage().onStartRecording(trigger)) reset();
  }

  function stop(trigger: CaptureTrigger) {
    recording = 'none';
    getPage().onStopRecording(trigger);
    look.showProcessing();
    look.vibrate();
  }

  function startOrStop(trigger: CaptureTrigger) {
    if (recording === 'none') start('free', trigger);
    else stop(trigger);
  }

  return {
    reset,
    startLoading: look.showProcessing,
    tapOnScreen() {
      if (getPage().cameraType === HomeCameraType.PHOTO) {
        void takePhoto('software-tap');
        return;
      }
      const isBounce = performance.now() - lastTapTime < LEAST_TIME_BETWEEN_TAPS;
      lastTapTime = performance.now();
      if (!isBounce && recording !== 'heldByKey') startOrStop('software-tap');
    },
    holdOnScreen() {
      if (recording !== 'none') return;
      heldSince = performance.now();
      start('heldOnScreen', 'software-long-press');
    },
    releaseOnScreen() {
      // The recording may have reached its full length, or failed, under the finger.
      const wasTap = recording === 'heldOnScreen' && performance.now() - heldSince < SHORTEST_HOLD;
      if (wasTap) recording = 'free';
      else if (recording === 'free' || recording === 'heldOnScreen') stop('software-long-press');
    },
    /** The finger has left the button, which throws the recording away. */
    slideOffScreen() {
      if (recording !== 'free' && recording !== 'heldOnScreen') return;
      reset();
      getPage().onCancelRecording();
      look.vibrate();
    },
    tap() {
      const { isLoading, cameraType } = getPage();
      if (isLoading || recording === 'heldOnScreen') return;
      if (cameraType === HomeCameraType.VIDEO) {
        startOrStop('hardware-tap');
        return;
      }
      look.showPhotoPress();
      void takePhoto('hardware-tap');
    },
    startLongPress() {
      if (recording === 'none') start('heldByKey', 'hardware-long-press');
    },
    releaseLongPress() {
      if (recording === 'free' || recording === 'heldByKey') stop('hardware-long-press');
    },
    releaseLongPressFromTimeout() {
      if (recording !== 'none') stop('timeout');
    },
  };
}

export type Shutter = ReturnType<typeof createShutter>;
