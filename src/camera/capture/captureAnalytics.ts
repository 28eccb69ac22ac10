import { CommonResolutions } from '../../native/commonResolutions';
import type { CaptureAnalytics } from '../../telemetry/events/sentPhoto';
import { getRecipientUids } from '../recipients/recipients';
import type { CameraSetup } from '../viewfinder/useCameraSetup';
import type { Capture } from './capture';

/** What the statistics want to know of a photo, apart from the photo itself. */
export function getCaptureAnalytics(
  capture: Capture,
  camera: CameraSetup,
  totalFriendCount: number,
): CaptureAnalytics {
  const { selectedGroupId: group, information } = capture;
  const { length: recipientCount } = getRecipientUids(capture);
  const { device } = camera;
  return {
    showPersonally: false,
    friendsCount: recipientCount || totalFriendCount,
    totalFriendCount,
    destination: group ? 'group_history' : recipientCount ? 'friends' : 'all',
    group,
    sentToGroupOnly: group !== null,
    flashOn: camera.flashMode === 'on',
    backFacing: camera.cameraPosition === 'back',
    isMirrored: information.isMirrored,
    cameraCaptureMethod: information.captureMethod,
    cameraPerformanceTapToRender: information.tapToRender,
    cameraPerformanceMethodCallToRender: information.methodCallToRender,
    captureTriggerStart: information.captureTriggerStart,
    captureTriggerEnd: information.captureTriggerEnd ?? undefined,
    captionLinesCount: capture.textCaptionLinesCount,
    videoFileQuality: camera.recordingConfig.size,
    cameraFormatFilters: [{ videoResolution: CommonResolutions[camera.config.video.resolution] }],
    cameraFormat: getCameraFormat(camera),
    cameraDevice: device && {
      id: device.id,
      focalLength: device.focalLength,
      minZoom: device.minZoom,
      maxZoom: device.maxZoom,
    },
    zoom: camera.zoomProps.zoom.value,
  };
}

function getCameraFormat({ photoOutput, videoOutput }: CameraSetup) {
  const photo = photoOutput.currentResolution;
  const video = videoOutput.currentResolution;
  return (
    photo &&
    video && {
      photoWidth: photo.width,
      photoHeight: photo.height,
      videoWidth: video.width,
      videoHeight: video.height,
    }
  );
}
