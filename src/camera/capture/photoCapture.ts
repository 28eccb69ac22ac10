/*
 * Turns one request into a photo file on disk. `needsFullCapture` makes the choice beforehand, and
 * `takePhoto` follows it: a full capture directly, or a snapshot of the preview with the full
 * capture as its fallback. The `captureMethod` in the answer tells which way was really taken.
 */
import { timeout } from '../../core/async';
import { logger } from '../../core/logger';
import type { CameraHandle, PhotoOutput } from '../../native/cameraTypes';
import type { AndroidCameraConfig } from '../viewfinder/cameraConfig';
import type { CaptureInformation } from './capture';

/** From this Android version on, a picture of the preview is not good enough. */
const FULL_CAPTURE_API_LEVEL = 34;
const CAPTURE_TIME_LIMIT = 15_000;

interface PhotoFile {
  /** Without a scheme. */
  path: string;
  width: number;
  height: number;
  isMirrored: boolean;
}

/** Whether the camera takes a real photo; otherwise the picture that its preview shows is quicker. */
export const needsFullCapture = (options: {
  /**
   * Null counts as 0, so an unknown level doesn't ask for a full photo by itself.
   */
  apiLevel: number | null;
  captureMethod: AndroidCameraConfig['captureMethod'];
  backFlash: boolean;
}) =>
  (options.apiLevel ?? 0) >= FULL_CAPTURE_API_LEVEL ||
  options.captureMethod === 'takePhoto' ||
  options.backFlash;

async function captureToFile(output: PhotoOutput, backFlash: boolean): Promise<PhotoFile> {
  const capture = output.capture({ flashMode: backFlash ? 'on' : 'off', enableShutterSound: false });
  const photo = await Promise.race([capture, timeout(CAPTURE_TIME_LIMIT)]);
  // The save is awaited inside the `try`, so the photo is released after its file is written, and
  // also when the save fails.
  try {
    const { width, height, isMirrored } = photo;
    return { path: await photo.saveToTemporaryFile(), width, height, isMirrored };
  } finally {
    photo.release();
  }
}

async function snapshotToFile(camera: CameraHandle): Promise<PhotoFile> {
  const snapshot = await camera.takeSnapshot();
  if (!snapshot) throw new Error('Camera is not ready for a snapshot');
  try {
    const { width, height } = snapshot;
    // A snapshot is reported as not mirrored, whatever the snapshot itself says.
    return { path: await snapshot.saveToTemporaryFile('jpg', 85), width, height, isMirrored: false };
  } finally {
    snapshot.release();
  }
}

interface PhotoRequest {
  camera: CameraHandle;
  output: PhotoOutput;
  backFlash: boolean;
  fullCapture: boolean;
}

export async function takePhoto({
  camera,
  output,
  backFlash,
  fullCapture,
}: PhotoRequest): Promise<PhotoFile & Pick<CaptureInformation, 'captureMethod'>> {
  if (fullCapture) return { ...(await captureToFile(output, backFlash)), captureMethod: 'takePhoto' };
  // A missing snapshot and a failed save both end in the fallback. When that fails too, the error
  // goes to the caller.
  try {
    return { ...(await snapshotToFile(camera)), captureMethod: 'takeSnapshot' };
  } catch {
    logger.warn('takeSnapshot failed, falling back to capturePhoto');
    return { ...(await captureToFile(output, backFlash)), captureMethod: 'takeSnapshotFallback' };
  }
}
