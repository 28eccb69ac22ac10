/*
 * Shows the live camera picture, the request for permission, or nothing while permission or device
 * is still unknown. The live part joins the camera with gestures, focus ring, cover and debug
 * overlay, and keeps in refs what the camera last reported. The innermost part decides whether the
 * camera runs and whether the torch burns. Control goes down as props and shared values, and the
 * camera's callbacks bring back when it is configured, started and previewing.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo, Suspense, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, withDelay, withTiming } from 'react-native-reanimated';
import { lazyPart } from '../../core/lazyPart';
import { useAppState } from '../../core/useAppState';
import { useCameraDebugOverlayEnabled } from '../../debug/useCameraDebugOverlayEnabled';
import { Camera, useDeviceOrientation } from '../../native/camera';
import type { CameraDevice, CameraPosition, CameraProps, CameraSession } from '../../native/cameraTypes';
import { onOpenedFromWidget } from '../../native/widgetEvents';
import { HomeCaptureStage } from '../../navigation/captureStage';
import { useIsCurrentScreen } from '../../navigation/ScreenProvider';
import { colors } from '../../ui/colors';
import { useDimensions } from '../../ui/useDimensions';
import { useCaptureSelector } from '../capture/captureAtom';
import { handleCameraRuntimeError } from './cameraErrors';
import type { CameraPermissionProps } from './cameraPermission';
import { HomeCameraType } from './cameraType';
import { useOrientationHandler } from './DeviceOrientationProvider';
import { FocusIndicator } from './FocusIndicator';
import { NoCameraPermission } from './NoCameraPermission';
import { ORIENTATION_DEGREES } from './orientation';
import type { CameraSetup } from './useCameraSetup';
import { useFocus } from './useFocus';
import { useViewfinderGestures } from './useViewfinderGestures';

const CameraDeviceDebugOverlay = lazyPart(
  async () => (await import('../debug/CameraDeviceDebugOverlay')).CameraDeviceDebugOverlay,
);

/**
 * The caller owns the camera's ref, outputs and shared values; they are only used and written to
 * here.
 */
export interface HomeCameraProps extends CameraPermissionProps, CameraSetup {
  /** The camera on the other side is there. */
  onFlipComplete(): void;
  scrollToTop(): void;
}

/** The live picture, or the way to the permission when the camera is out of reach. */
export const HomeCamera = memo(function HomeCamera(props: HomeCameraProps) {
  const { device, hasCameraPermission, setHasCameraPermission } = props;
  const handleOrientation = useOrientationHandler();
  const orientation = useDeviceOrientation();
  // Stands before the early returns, as hooks must, so the rotation is also passed on while there
  // is no picture. An orientation that isn't known yet is skipped.
  useEffect(() => {
    if (orientation) handleOrientation(ORIENTATION_DEGREES[orientation]);
  }, [orientation, handleOrientation]);

  // Only a definite no leads to the request. A permission that hasn't been read yet falls through
  // to the empty result below, so the request doesn't flash up at the start.
  if (hasCameraPermission?.granted === false) {
    return <NoCameraPermission {...{ hasCameraPermission, setHasCameraPermission }} />;
  }
  if (!hasCameraPermission || !device) return null;
  // The device comes after the spread so that the one just checked replaces the prop that may be
  // missing.
  return <LiveCamera {...props} device={device} />;
});

const { VIDEO_RECORDING, POSTCAPTURE, SENDING } = HomeCaptureStage;

/**
 * Milliseconds between the other camera being configured and the report that the flip is complete.
 */
const FLIP_BUTTON_DELAY = 400;
/** In browsers, swipes over the picture turn the pages beneath it. The type knows only one value at a time. */
const SWIPES = 'pan-x pan-y' as 'pan-x';

/**
 * Mounted only with permission and a device, so its refs start empty each time. The exposure is
 * kept within what the device can do: a bias of 3 on a range from -2 to 2 becomes 2.
 */
function LiveCamera({
  device,
  zoomProps,
  cameraRef,
  preview,
  cameraTransitionViewVisibility,
  cameraPosition,
  cameraType,
  photoOutput,
  videoOutput,
  exposureBias,
  withTorch,
  onFlipCameraPress,
  onFlipComplete,
  scrollToTop,
}: HomeCameraProps & { device: CameraDevice }) {
  const { cameraWidth, appWidth } = useDimensions();
  // The side that the camera last confirmed, which lags behind cameraPosition during a flip. It is
  // a ref because nothing on the screen depends on it.
  const configuredPosition = useRef<CameraPosition>(undefined);
  const session = useRef<CameraSession>(undefined);
  // Lets the debug overlay ask for the latest session, as a change of the ref draws nothing.
  const getSession = useCallback(() => session.current, []);
  const debugOverlay = useCameraDebugOverlayEnabled();
  const focus = useFocus({
    cameraRef,
    // During a flip from back to front, cameraPosition is already 'front' while the confirmed side
    // is still 'back', so focusing is refused until the new camera is configured and its preview
    // runs.
    canFocus: () =>
      device.supportsFocusMetering && configuredPosition.current === cameraPosition && preview.isRunning(),
  });
  const gesture = useViewfinderGestures({ zoomProps, focus, onDoubleTap: onFlipCameraPress, scrollToTop });

  useEffect(
    () =>
      onOpenedFromWidget(() => {
        // The camera needs a moment to wake up behind the cover.
        cameraTransitionViewVisibility.value = 1;
        // The line before makes the cover opaque at once, or the fade would start from whatever
        // opacity it had. It then holds for 500 ms and fades for 500, so the picture is clear
        // after a second.
        cameraTransitionViewVisibility.value = withDelay(500, withTiming(0, { duration: 500 }));
      }),
    [cameraTransitionViewVisibility],
  );

  const onConfigured = useCallback(() => {
    // The first configuration has no earlier side and a repeated one has the same side; neither
    // counts as a flip.
    const isFlipped = configuredPosition.current && configuredPosition.current !== cameraPosition;
    if (isFlipped) setTimeout(onFlipComplete, FLIP_BUTTON_DELAY);
    // Must come after the comparison; stored earlier, both sides would be equal and no flip would
    // ever be reported.
    configuredPosition.current = cameraPosition;
  }, [cameraPosition, onFlipComplete]);

  const cover = useAnimatedStyle(() => ({ opacity: cameraTransitionViewVisibility.value }));
  return (
    <GestureDetector gesture={gesture} touchAction={SWIPES}>
      <View style={StyleSheet.absoluteFill}>
        <CameraInView
          // The phone measures only cameras that start after it was told to.
          key={debugOverlay.telemetryEnabled ? 'measured' : 'plain'}
          ref={cameraRef}
          style={{ width: cameraWidth, height: cameraWidth }}
          device={device}
          output={cameraType === HomeCameraType.VIDEO ? videoOutput : photoOutput}
          zoom={zoomProps.zoom}
          mirrorMode={cameraPosition === 'front' ? 'on' : 'auto'}
          exposure={Math.min(Math.max(exposureBias, device.minExposureBias), device.maxExposureBias)}
          withTorch={withTorch}
          onError={handleCameraRuntimeError}
          onConfigured={onConfigured}
          onSessionConfigSelected={(selected) => {
            session.current = selected;
          }}
          onStarted={() => {
            // Each start of the camera goes back to the neutral zoom, also when people return to
            // the page.
            zoomProps.zoom.value = zoomProps.neutralZoom;
          }}
          onPreviewStarted={() => preview.report(true)}
          onPreviewStopped={() => preview.report(false)}
        />
        <FocusIndicator focus={focus} />
        <Animated.View pointerEvents="none" style={[styles.cover, { width: appWidth }, cover]} />
        {debugOverlay.enabled && (
          <Suspense>
            <CameraDeviceDebugOverlay
              {...{ device, photoOutput, videoOutput, getSession, cameraType, cameraPosition }}
            />
          </Suspense>
        )}
      </View>
    </GestureDetector>
  );
}

/**
 * Leaves out isActive and torchMode because the component works them out itself.
 */
interface CameraInViewProps extends Omit<CameraProps, 'isActive' | 'torchMode'> {
  /** The torch burns during a recording. */
  withTorch: boolean;
}

/** The part that draws again when people leave the page and when the camera answers. */
function CameraInView({ withTorch, onConfigured, ...camera }: CameraInViewProps) {
  const { id, hasTorch } = camera.device;
  // The device for which the camera last finished its configuration. After a change of device the
  // ids differ until onConfigured comes, and no torch mode is passed in that time; the same goes
  // for a device without a torch.
  const [configuredDeviceId, setConfiguredDeviceId] = useState<string>();
  const isRecording = useCaptureSelector(({ stage }) => stage === VIDEO_RECORDING);
  const torchMode = withTorch && isRecording ? 'on' : 'off';
  return (
    <Camera
      {...camera}
      isActive={useIsCameraVisible()}
      torchMode={hasTorch && configuredDeviceId === id ? torchMode : undefined}
      onConfigured={() => {
        // Records the device first, which allows the torch, and then tells the live part, which
        // checks for a flip.
        setConfiguredDeviceId(id);
        onConfigured();
      }}
    />
  );
}

/**
 * The camera runs only while it can be seen: it drains the battery and lights the system's warning. It
 * needs a moment to wake up, and does so while the sent photo flies away.
 */
function useIsCameraVisible() {
  // The hooks are called one by one before their results are joined; inside the && chain some
  // would be skipped, which breaks React's order of hooks.
  const isFocused = useIsFocused();
  const appState = useAppState();
  const isOnCameraPage = useIsCurrentScreen('camera', 'capture');
  // In these two stages the camera is off even though the page is in front; recording keeps it on.
  const isCovered = useCaptureSelector(({ stage }) => stage === POSTCAPTURE || stage === SENDING);
  return isFocused && appState === 'active' && isOnCameraPage && !isCovered;
}

/**
 * The width comes from the app's width at render time, and the aspect ratio of 1 makes the cover a
 * square.
 */
const styles = StyleSheet.create({
  cover: { position: 'absolute', top: 0, left: 0, aspectRatio: 1, backgroundColor: colors.BLACK },
});
