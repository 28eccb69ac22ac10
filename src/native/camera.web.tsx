/*
 * Plays a phone's camera in the browser, with two fixed devices and square pictures drawn from a
 * viewfinder. The active view puts its viewfinder, mirroring and zoom into the module variable
 * `running`; photos, snapshots and video frames are all drawn from there, so an output needs no
 * link to the view. Until a view is active, a capture rejects and a snapshot gives undefined.
 */
import { useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { recordCanvas } from './browser/recordCanvas';
import { openViewfinder, type Viewfinder } from './browser/viewfinder';
import type {
  CameraDevice,
  CameraPosition,
  CameraProps,
  CameraSession,
  DeviceOrientation,
  Photo,
  PhotoOutput,
  PhotoOutputOptions,
  Size,
  VideoOutput,
  VideoOutputOptions,
} from './cameraTypes';
import { toPath } from './files';
import { getContext, saveCanvas } from './images';

const PHOTO_SIDE = 1080;
const VIDEO_SIDE = 720;

const createDevice = (position: CameraPosition): CameraDevice => ({
  id: position,
  modelID: 'browser',
  localizedName: `${position} camera`,
  type: 'wide-angle',
  position,
  isVirtualDevice: false,
  physicalDevices: [],
  minZoom: 1,
  maxZoom: 8,
  zoomLensSwitchFactors: [],
  minExposureBias: -2,
  maxExposureBias: 2,
  hasFlash: position === 'back',
  hasTorch: position === 'back',
  supportsFocusMetering: true,
  supportsLowLightBoost: false,
  supportsExposureBias: true,
  supportsPhotoHDR: false,
  lensAperture: 1.8,
  supportedFPSRanges: [{ min: 30, max: 30 }],
  supportedVideoDynamicRanges: [],
  getSupportedResolutions: (kind) => [square(kind === 'photo' ? PHOTO_SIDE : VIDEO_SIDE)],
});
const square = (side: number): Size => ({ width: side, height: side });

/**
 * Built once, so that the hooks give the same object on each render. The effects of `Camera`
 * depend on the device, and a fresh one each time would restart the viewfinder.
 */
const DEVICES = { front: createDevice('front'), back: createDevice('back') };

export const useCameraDevice = (position: CameraPosition): CameraDevice | undefined => DEVICES[position];
export const useCameraDevices = (): CameraDevice[] => Object.values(DEVICES);
export const useDeviceOrientation = (): DeviceOrientation | undefined => 'up';

const SESSION: CameraSession = {
  selectedFPS: 30,
  isPhotoHDREnabled: false,
  nativePixelFormat: 'rgb',
  autoFocusSystem: 'none',
  isBinned: false,
};

interface RunningCamera {
  viewfinder: Viewfinder;
  isMirrored: boolean;
  getZoom(): number;
}

/** A phone runs one camera at a time, and its outputs take their pictures from that one. */
let running: RunningCamera | undefined;

function drawPicture(context: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D, side: number) {
  if (!running) throw new Error('Camera is not yet ready: its view has to be mounted and active.');
  // Mirrored, x becomes side - x: with a side of 1080, 0 lands on 1080 and 1080 on 0. The matrix
  // is set, not multiplied, so drawing again on the same context doesn't flip the picture back.
  context.setTransform(running.isMirrored ? -1 : 1, 0, 0, 1, running.isMirrored ? side : 0, 0);
  running.viewfinder.drawSquare(context, side, running.getZoom());
}

/**
 * Draws before anything is awaited, so the picture shows the moment of the call; encoding waits
 * until it is saved. Being async, it turns the error of `drawPicture` into a rejection.
 */
async function takePicture(): Promise<Photo & { saveAs(quality: number): Promise<string> }> {
  const canvas = new OffscreenCanvas(PHOTO_SIDE, PHOTO_SIDE);
  drawPicture(getContext(canvas), PHOTO_SIDE);
  const saveAs = async (quality: number) => toPath((await saveCanvas(canvas, 'jpeg', quality)).uri);
  return {
    ...square(PHOTO_SIDE),
    isMirrored: running?.isMirrored ?? false,
    saveAs,
    saveToTemporaryFile: () => saveAs(0.92),
    release() {},
  };
}

/**
 * Stays the same object while its component is mounted, since a new output makes `Camera` report a
 * configuration again.
 */
export const usePhotoOutput = (_options: PhotoOutputOptions): PhotoOutput =>
  useMemo(() => ({ currentResolution: square(PHOTO_SIDE), capture: takePicture }), []);

export const useVideoOutput = ({ targetBitRate }: VideoOutputOptions): VideoOutput =>
  useMemo(
    () => ({
      currentResolution: square(VIDEO_SIDE),
      // The callback looks up `running` whenever it draws, so frames follow the current zoom and
      // view.
      createRecorder: async () =>
        recordCanvas(VIDEO_SIDE, targetBitRate, (context) => drawPicture(context, VIDEO_SIDE)),
    }),
    [targetBitRate],
  );

/** The live picture of the camera, covering its view. */
export function Camera({
  ref,
  style,
  device,
  output,
  isActive,
  zoom,
  mirrorMode,
  torchMode,
  ...events
}: CameraProps) {
  const host = useRef<HTMLDivElement>(null);
  // Lets the effects call the newest callbacks without depending on them; inline callbacks differ
  // on each render and would otherwise restart the camera.
  const latestEvents = useRef(events);
  latestEvents.current = events;
  const isMirrored = mirrorMode === 'on';

  useImperativeHandle(ref, () => ({
    async takeSnapshot() {
      if (!running) return undefined;
      const picture = await takePicture();
      // The seam counts quality to 100, the canvas to 1: 85 becomes 0.85.
      return { ...picture, saveToTemporaryFile: (_format, quality) => picture.saveAs(quality / 100) };
    },
    focusTo: async () => {},
  }));

  // biome-ignore lint/correctness/useExhaustiveDependencies: another output configures the camera anew
  useEffect(() => {
    // This effect stands before the one that starts the camera, and effects run in that order, so
    // on mounting "configured" comes before "started".
    latestEvents.current.onSessionConfigSelected?.(SESSION);
    latestEvents.current.onConfigured();
  }, [device, output]);

  useEffect(() => {
    if (!isActive) return;
    const viewfinder = openViewfinder(device.position === 'front' ? 'user' : 'environment');
    // The zoom is read at each drawing, so zooming doesn't reopen the viewfinder, while a change
    // of mirroring does.
    const camera: RunningCamera = { viewfinder, isMirrored, getZoom: () => zoom.value };
    running = camera;
    host.current?.replaceChildren(viewfinder.element);
    viewfinder.element.style.height = '100%';
    latestEvents.current.onStarted();
    latestEvents.current.onPreviewStarted();
    return () => {
      viewfinder.stop();
      // Another view may have taken over by now; its camera must stay.
      if (running === camera) running = undefined;
      latestEvents.current.onPreviewStopped();
    };
  }, [isActive, device, isMirrored, zoom]);

  // Changes only what the page shows: at zoom 2, mirrored, the scales are -2 and 2. Captured
  // pictures get their mirroring and zoom in `drawPicture`.
  const zoomStyle = useAnimatedStyle(() => ({
    transform: [{ scaleX: isMirrored ? -zoom.value : zoom.value }, { scaleY: zoom.value }],
  }));
  return (
    <Animated.View style={[style, { overflow: 'hidden' }]}>
      <Animated.View style={[{ flex: 1 }, zoomStyle]}>
        <div
          ref={host}
          style={{ height: '100%', filter: torchMode === 'on' ? 'brightness(1.4)' : undefined }}
        />
      </Animated.View>
    </Animated.View>
  );
}
