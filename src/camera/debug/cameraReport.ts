/*
 * Gathers what is known about the phone's cameras into one plain object that can be shown as lines
 * or written as JSON. Facts that aren't there yet become a word or null instead of failing.
 * Descriptions of devices and lists of resolutions are guarded one by one, so a camera that throws
 * spoils its own entry and leaves the others whole.
 */
import type {
  CameraDevice,
  CameraPosition,
  CameraSession,
  DynamicRange,
  Size,
} from '../../native/cameraTypes';
import { versionName } from '../../native/device';
import { HomeCameraType } from '../viewfinder/cameraType';
import { describeExposure, type ExposureReading } from './exposure';

export interface CameraFacts {
  device: CameraDevice;
  /** All that the phone has. */
  devices: readonly CameraDevice[];
  cameraType: HomeCameraType;
  cameraPosition: CameraPosition;
  /**
   * When a size is left out, the report says 'unknown' for it.
   */
  photoSize?: Size;
  videoSize?: Size;
  session?: CameraSession;
  exposure: ExposureReading | null;
}

/**
 * Taken from the function's result, so a change of shape there reaches the code that formats the
 * report as a type error.
 */
export type CameraReport = ReturnType<typeof createCameraReport>;

/** Everything about the camera in use that tells phones apart, ready to be sent to somebody who mends it. */
export function createCameraReport(facts: CameraFacts) {
  const { device, devices, cameraType, cameraPosition, session, exposure } = facts;
  const mode = cameraType === HomeCameraType.VIDEO ? 'video' : 'photo';
  // These texts serve twice: as the outputs in the report, and as the match that puts a star
  // beside a candidate size.
  const [photo, video] = [getSizeText(facts.photoSize), getSizeText(facts.videoSize)];
  // The preview has no size to compare, so its list gets 'unknown', which equals no text such as
  // '1280x720', and none of its sizes is starred. Under devices come those at the chosen position,
  // and the one whose id matches the camera in use is marked as picked.
  return {
    build: versionName,
    engine: 'react-native-vision-camera 5 camera debug overlay',
    mode,
    position: cameraPosition,
    picked: describeDevice(device, true),
    constraints: [],
    outputs: { active: mode, photo, video },
    candidates: {
      video: describeResolutions(device, 'video', video),
      photo: describeResolutions(device, 'photo', photo),
      preview: describeResolutions(device, 'stream', getSizeText()),
    },
    session: session ? describeSession(session) : 'not selected yet',
    ae: exposure && describeExposure(exposure),
    devices: devices
      .filter(({ position }) => position === cameraPosition)
      .map((other) => describeDevice(other, other.id === device.id)),
  } as const;
}

const getSizeText = (size?: Size) => (size ? `${size.width}x${size.height}` : 'unknown');
/**
 * A depth of 8 with 'sdr' gives '8-bit-sdr'.
 */
const getRangeText = ({ bitDepth, colorSpace }: DynamicRange) => `${bitDepth}-bit-${colorSpace}`;

/** Every value may be out of reach: each phone's camera has its own faults. */
function describeDevice(device: CameraDevice, picked: boolean) {
  // Read before the try, so that the entry made in the catch can still name its camera.
  const { id } = device;
  try {
    return {
      picked,
      id,
      modelID: device.modelID,
      name: device.localizedName,
      type: device.type,
      isVirtual: device.isVirtualDevice,
      physicalDevices: device.physicalDevices.map((part) => `${part.id}:${part.type}`),
      zoom: `${device.minZoom}/${device.maxZoom}`,
      lensSwitch: [...device.zoomLensSwitchFactors],
      focalLength: device.focalLength,
      aperture: device.lensAperture,
      hasFlash: device.hasFlash,
      hasTorch: device.hasTorch,
      supportsLowLightBoost: device.supportsLowLightBoost,
      supportsExposureBias: device.supportsExposureBias,
      exposureBiasRange: `${device.minExposureBias}..${device.maxExposureBias}`,
      fpsRanges: device.supportedFPSRanges.map(({ min, max }) => `${min}-${max}`),
      photoHdr: device.supportsPhotoHDR,
      videoDynamicRanges: device.supportedVideoDynamicRanges.map(getRangeText),
    };
  } catch (error) {
    // One value that throws costs the camera its whole description. Readers tell the two shapes
    // apart by the 'error' key.
    return { picked, id, error: String(error) };
  }
}

function describeResolutions(device: CameraDevice, kind: 'video' | 'photo' | 'stream', negotiated: string) {
  try {
    const all = device.getSupportedResolutions(kind);
    // Sorted as a copy, since sort would reorder the device's own array.
    const largestFirst = [...all].sort((a, b) => b.width * b.height - a.width * a.height);
    // A Set keeps the order of first sight, so the sizes stay largest first. From 640x480,
    // 1280x720 and 640x480, with 640x480 in use, come '  1280x720' and '* 640x480'.
    const sizes = [...new Set(largestFirst.map(getSizeText))].map(
      (size) => `${size === negotiated ? '*' : ' '} ${size}`,
    );
    // The total counts repeated sizes, the list doesn't.
    return { total: all.length, negotiated, sizes };
  } catch (error) {
    // Keeps the keys of a good answer, so the total and the sizes can be read without a check for
    // the error.
    return { total: 0, negotiated, sizes: [], error: String(error) };
  }
}

/**
 * Null and not undefined for missing values, because JSON.stringify would leave out a key that
 * holds undefined.
 */
const describeSession = (session: CameraSession) => ({
  fps: session.selectedFPS ?? null,
  videoStabilization: session.selectedVideoStabilizationMode ?? null,
  previewStabilization: session.selectedPreviewStabilizationMode ?? null,
  videoDynamicRange: session.selectedVideoDynamicRange
    ? getRangeText(session.selectedVideoDynamicRange)
    : 'none',
  photoHdr: session.isPhotoHDREnabled,
  pixelFormat: session.nativePixelFormat,
  autoFocus: session.autoFocusSystem,
  isBinned: session.isBinned,
});
