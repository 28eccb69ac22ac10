/*
 * Checks the camera report and its lines together, with one camera that answers and one that
 * throws. The first call has a video size and an exposure and is expanded, the second has neither
 * and is collapsed, so both the full and the short forms are seen.
 */
import type { CameraDevice } from '../../native/cameraTypes';
import { createCameraReport } from './cameraReport';
import { getCameraReportLines } from './cameraReportLines';

const size = (width: number, height: number) => ({ width, height });
const device = {
  id: '0',
  type: 'wide-angle',
  position: 'back',
  physicalDevices: [],
  zoomLensSwitchFactors: [],
  supportedFPSRanges: [{ min: 15, max: 30 }],
  supportedVideoDynamicRanges: [{ bitDepth: 8, colorSpace: 'sdr' }],
  // One size comes twice and the largest isn't first, so the total stays 3 while the sizes shrink
  // to two in sorted order.
  getSupportedResolutions: () => [size(640, 480), size(1280, 720), size(640, 480)],
} as unknown as CameraDevice;
const broken = {
  id: '1',
  position: 'back',
  // A getter that throws fails in the midst of the description. The id is still readable, so the
  // line can name the camera.
  get physicalDevices() {
    throw new Error('gone');
  },
} as unknown as CameraDevice;
/**
 * The odd values are chosen for their text: 16,666,667 ns is shown as 16.67ms, state 9 lies past
 * the known names, and mode -1 becomes 'n/a'.
 */
const exposure = {
  exposureTimeNs: 16_666_667,
  frameDurationNs: 33_333_333,
  sensitivity: 100,
  postRawBoost: 100,
  aeState: 9,
  aeMode: -1,
  aeLock: false,
  aeCompensation: 0,
  fpsMin: 15,
  fpsMax: 30,
  cropRegion: '0,0',
  frames: 3,
  captureIntent: 1,
  noiseReduction: 0,
  edgeMode: 0,
  antibanding: 0,
  controlMode: 0,
  sceneMode: 0,
  videoStabilization: 0,
  tonemapMode: 0,
};

test('a camera is described in full, and one that fails by its fault', () => {
  const facts = { device, devices: [device, broken], cameraType: 'VIDEO', cameraPosition: 'back' } as const;
  const report = createCameraReport({ ...facts, videoSize: size(640, 480), exposure });
  expect(report.candidates.video).toEqual({
    total: 3,
    negotiated: '640x480',
    sizes: ['  1280x720', '* 640x480'],
  });

  const lines = getCameraReportLines(report, true);
  expect(lines).toEqual(
    expect.arrayContaining([
      'mode=video position=back constraints=none',
      'session: not selected yet',
      'AE exp=16.67ms frame=33.33ms iso=100 boost=100',
      'AE state=unknown(9) lock=false mode=n/a fpsRange=15-30 comp=0',
      'devices at back: 2 (tap to collapse, hold to copy)',
      '* 640x480',
      '  1 error=Error: gone',
    ]),
  );
  // Collapsed, the line that counts the devices has to be the last one.
  const shorter = getCameraReportLines(createCameraReport({ ...facts, exposure: null }), false);
  expect(shorter).toContain('AE: no capture result yet');
  expect(shorter.at(-1)).toBe('devices at back: 2 (tap to expand, hold to copy)');
});
