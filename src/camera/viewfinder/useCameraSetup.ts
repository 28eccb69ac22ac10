/*
 * Gathers the state of the camera and derives from it what the camera view and its controls need.
 * The mode comes from an app-wide atom, while position, flash and the preview tracker start afresh
 * with each mount. Position selects the device, the device sets the zoom levels, and mode,
 * position and device together decide whether flash is offered. The handlers returned here change
 * that state, and the next draw derives the rest anew.
 */
import { useCallback, useMemo, useRef, useState } from 'react';
import { useSharedValue, withSequence, withTiming } from 'react-native-reanimated';
import { useCameraDevice, usePhotoOutput, useVideoOutput } from '../../native/camera';
import type { CameraHandle, CameraPosition } from '../../native/cameraTypes';
import { CommonResolutions } from '../../native/commonResolutions';
import { UI_TRANSITION_DURATION } from '../captureButton/captureButtonConstants';
import { getAndroidCameraConfig, getAndroidCameraVideoRecordingConfig } from '../remoteValues';
import { HomeCameraType, useCameraType } from './cameraType';
import { applyCaptureOverrides } from './captureOverrides';
import { createPreview } from './preview';
import { useZoom } from './useZoom';

export type FlashMode = 'off' | 'on';
export type CameraSetup = ReturnType<typeof useCameraSetup>;

/** The camera as its user has set it, and all that follows from that. */
export function useCameraSetup() {
  // Read once on mount and then kept, so the shapes, outputs and bit rate don't change under a
  // running camera. New remote values count from the next mount.
  const [config] = useState(getAndroidCameraConfig);
  const [recordingConfig] = useState(() => getAndroidCameraVideoRecordingConfig().default);
  const [cameraType, setCameraType] = useCameraType();
  const [cameraPosition, setCameraPosition] = useState<CameraPosition>('front');
  const [flashMode, setFlashMode] = useState<FlashMode>('off');
  const cameraRef = useRef<CameraHandle>(null);
  const [preview] = useState(createPreview);
  const device = useCameraDevice(cameraPosition);
  const zoomProps = useZoom(device);
  const { zoom, neutralZoom } = zoomProps;
  /** Opacity of the black cover that hides the change of cameras. */
  const cameraTransitionViewVisibility = useSharedValue(0);

  // Runs while drawing: the view drawn next already has to find the shapes of the new mode.
  useMemo(() => applyCaptureOverrides(config, cameraType), [config, cameraType]);

  // A setting that is missing adds no key at all, rather than a key that holds undefined.
  const { resolution: photoResolution, qualityPrioritization } = config.photo;
  const photoOutput = usePhotoOutput({
    ...(photoResolution && { targetResolution: CommonResolutions[photoResolution] }),
    ...(qualityPrioritization && { qualityPrioritization }),
  });
  // The config counts in kilobits and the output in bits: 4000 becomes 4,000,000. A bit rate of 0
  // is treated like a missing one and is left out.
  const { bitrateKbps } = config.video;
  const videoOutput = useVideoOutput({
    targetResolution: CommonResolutions[config.video.resolution],
    ...(bitrateKbps && { targetBitRate: bitrateKbps * 1000 }),
    enableAudio: false,
    fileType: recordingConfig.fileType,
  });

  // Video needs a torch in either position. A photo needs a flash on the back camera, but none on
  // the front, where flash is offered even before a device is known.
  const isVideo = cameraType === HomeCameraType.VIDEO;
  // The front camera lights faces with a white screen.
  const flashAvailable = Boolean(isVideo ? device?.hasTorch : cameraPosition === 'front' || device?.hasFlash);

  const onCameraTypeChange = useCallback(
    (type: HomeCameraType) => {
      // The zoom is shared between the modes, so it goes back to neutral here; otherwise a pinch
      // made in one mode would carry over to the other.
      zoom.value = neutralZoom;
      setCameraType(type);
    },
    [zoom, neutralZoom, setCameraType],
  );
  const onToggleFlash = useCallback(() => setFlashMode((mode) => (mode === 'off' ? 'on' : 'off')), []);

  const onFlipCameraPress = useCallback(() => {
    // The cover closes, the cameras change places behind it, and it opens again.
    const duration = UI_TRANSITION_DURATION;
    cameraTransitionViewVisibility.value = withSequence(
      withTiming(1, { duration }),
      withTiming(0, { duration }),
    );
    setTimeout(() => {
      setCameraPosition((position) => (position === 'front' ? 'back' : 'front'));
      zoom.value = neutralZoom;
    }, duration / 2);
  }, [cameraTransitionViewVisibility, zoom, neutralZoom]);

  // flashMode keeps its value when flash becomes unavailable, so withTorch tests both. Flash
  // switched on for a front photo stays 'on' after a change to video, yet lights no torch on a
  // camera without one.
  return {
    config,
    recordingConfig,
    cameraRef,
    preview,
    cameraType,
    cameraPosition,
    device,
    photoOutput,
    videoOutput,
    zoomProps,
    exposureBias: isVideo ? config.exposureBiasVideo : 0,
    flashMode,
    flashAvailable,
    /** The torch burns during a recording. */
    withTorch: isVideo && flashAvailable && flashMode === 'on',
    cameraTransitionViewVisibility,
    onCameraTypeChange,
    onToggleFlash,
    onFlipCameraPress,
  };
}
