/*
 * Checks the choice between a snapshot and a full photo, and then what `takePhoto` returns on each
 * of its three ways. The fake camera puts the flash mode into the file's path, so a path tells
 * both which call was made and with which flash.
 */
import type { CameraHandle, PhotoOutput } from '../../native/cameraTypes';
import { needsFullCapture, takePhoto } from './photoCapture';

// Each of the last three rows turns on one reason for a full photo. A null level counts as 0, so
// it stays below 34.
test.each([
  [33, 'takeSnapshot', false, false],
  [null, 'takeSnapshot', false, false],
  [34, 'takeSnapshot', false, true],
  [33, 'takePhoto', false, true],
  [33, 'takeSnapshot', true, true],
] as const)(
  'Android %s, %s, flash at the back %s: a full photo %s',
  (apiLevel, captureMethod, backFlash, full) => {
    expect(needsFullCapture({ apiLevel, captureMethod, backFlash })).toBe(full);
  },
);

const size = { width: 10, height: 10 };

/**
 * Without a `preview` path the snapshot comes back undefined, which sends `takePhoto` to its
 * fallback.
 */
function createCamera(preview: string | undefined) {
  const released: string[] = [];
  const file = (path: string) => ({
    ...size,
    isMirrored: true,
    // The file claims to be mirrored, so the false expected of a snapshot can only come from
    // `snapshotToFile`.
    saveToTemporaryFile: async () => path,
    release: () => void released.push(path),
  });
  const camera: CameraHandle = {
    takeSnapshot: async () => (preview ? file(preview) : undefined),
    focusTo: async () => {},
  };
  const output: PhotoOutput = { capture: async ({ flashMode }) => file(`/photo-flash-${flashMode}.jpg`) };
  return { camera, output, released };
}

test('takes the picture of the preview, or a full photo when there is none', async () => {
  const { released, ...working } = createCamera('/preview.jpg');
  const quick = { backFlash: false, fullCapture: false };
  expect(await takePhoto({ ...working, ...quick })).toEqual({
    ...size,
    path: '/preview.jpg',
    isMirrored: false,
    captureMethod: 'takeSnapshot',
  });
  expect(released).toEqual(['/preview.jpg']);

  const { camera, output } = createCamera(undefined);
  expect(await takePhoto({ camera, output, ...quick })).toMatchObject({
    path: '/photo-flash-off.jpg',
    isMirrored: true,
    captureMethod: 'takeSnapshotFallback',
  });
  expect(await takePhoto({ ...working, backFlash: true, fullCapture: true })).toMatchObject({
    path: '/photo-flash-on.jpg',
    captureMethod: 'takePhoto',
  });
});
