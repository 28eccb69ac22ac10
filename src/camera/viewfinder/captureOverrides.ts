import { logger } from '../../core/logger';
import { setCaptureOverrides } from '../../native/cameraConfig';
import type { AndroidCameraConfig } from './cameraConfig';
import { HomeCameraType } from './cameraType';

export const getResolutionAspect = (name: string) => (name.endsWith('_16_9') ? '16:9' : '4:3');

/** Tells the phone's camera its shapes, which it has to know before its view is drawn in a new mode. */
export function applyCaptureOverrides({ photo, video }: AndroidCameraConfig, cameraType: HomeCameraType) {
  const photoAspect = photo.resolution ? getResolutionAspect(photo.resolution) : null;
  const setsPreview = cameraType === HomeCameraType.VIDEO || photoAspect === '16:9';
  const isApplied = setCaptureOverrides(
    video.aspectRatio ?? null,
    setsPreview ? video.previewWidth : 0,
    setsPreview ? video.previewHeight : 0,
    photoAspect,
  );
  if (isApplied) return;
  logger.error(
    new Error('CameraConfig native module unavailable; capture overrides skipped'),
    'Home-applyCaptureOverrides',
  );
}
