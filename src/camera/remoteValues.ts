/*
 * Declares the camera's remote settings, two flags and two JSON values, each under its own key.
 * The JSON values take their codec and default from the viewfinder's configuration.
 */
import { remoteFlag, remoteJson } from '../core/remoteConfig/remoteValue';
import {
  AndroidCameraConfigJsonCodec,
  AndroidCameraVideoRecordingConfigJsonCodec,
  getDefaultAndroidCameraConfig,
  getDefaultAndroidCameraVideoRecordingConfig,
} from './viewfinder/cameraConfig';

export const androidOrientationRotationEnabled = remoteFlag('android_orientation_rotation_enabled');
export const androidCameraRollHomePreviewEnabled = remoteFlag('android_camera_roll_home_preview');

/**
 * The default is passed as a function and not called here, so `remoteJson` decides when to build
 * it.
 */
export const getAndroidCameraConfig = remoteJson(
  'android_camera_config',
  AndroidCameraConfigJsonCodec,
  getDefaultAndroidCameraConfig,
  { emptyIsFailure: true },
);

export const getAndroidCameraVideoRecordingConfig = remoteJson(
  'android_camera_video_recording',
  AndroidCameraVideoRecordingConfigJsonCodec,
  getDefaultAndroidCameraVideoRecordingConfig,
  { emptyIsFailure: true },
);
