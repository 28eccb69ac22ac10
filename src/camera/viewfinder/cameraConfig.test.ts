/*
 * Checks how the camera config codec treats a partial, an unknown and a null input, measured
 * against the built-in defaults.
 */
import { AndroidCameraConfigJsonCodec, getDefaultAndroidCameraConfig } from './cameraConfig';

test('a camera setting that is sent replaces its default alone, and resolutions go by known names', () => {
  // Sends a video resolution and nothing else, so the remaining values of a successful result have
  // to come from the defaults.
  const withResolution = (resolution: string) =>
    AndroidCameraConfigJsonCodec.safeParse(JSON.stringify({ video: { resolution } }));
  const defaults = getDefaultAndroidCameraConfig();

  expect(defaults.video).toEqual({
    resolution: 'HD_16_9',
    previewWidth: 1280,
    previewHeight: 720,
    outputSize: 720,
  });
  expect(withResolution('HD_4_3').data).toEqual({
    ...defaults,
    video: { ...defaults.video, resolution: 'HD_4_3' },
  });
  expect(withResolution('HD').error?.issues).toMatchObject([
    { message: 'Expected a CommonResolutions name' },
  ]);
  expect(AndroidCameraConfigJsonCodec.safeParse('null').success).toBe(false);
});
