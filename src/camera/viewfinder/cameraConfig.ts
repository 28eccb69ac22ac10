import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { jsonCodec } from '../../core/jsonCodec';
import { CommonResolutions } from '../../native/commonResolutions';

type ResolutionName = keyof typeof CommonResolutions;

const ResolutionNameSchema = z.literal(Object.keys(CommonResolutions) as ResolutionName[], {
  error: 'Expected a CommonResolutions name',
});

const AndroidCameraConfigSchema = z
  .object({
    video: z
      .object({
        resolution: ResolutionNameSchema.default('HD_16_9'),
        aspect_ratio: z.enum(['4:3', '16:9']).optional(),
        preview_width: z.number().default(1280),
        preview_height: z.number().default(720),
        output_size: z.number().default(720),
        bitrate_kbps: z.number().optional(),
      })
      .transform((video) => camelcaseKeys(video))
      .prefault({}),
    photo: z
      .object({
        resolution: ResolutionNameSchema.optional(),
        quality_prioritization: z.enum(['speed', 'balanced', 'quality']).optional(),
      })
      .transform((photo) => camelcaseKeys(photo))
      .prefault({}),
    capture_method: z.enum(['takeSnapshot', 'takePhoto']).default('takeSnapshot'),
    exposure_bias_video: z.number().default(0),
  })
  .transform((config) => camelcaseKeys(config));
export type AndroidCameraConfig = z.output<typeof AndroidCameraConfigSchema>;
export const AndroidCameraConfigJsonCodec = jsonCodec(AndroidCameraConfigSchema);
export const getDefaultAndroidCameraConfig = () => AndroidCameraConfigSchema.parse({});

const videoRecordingDetails = (defaultDuration: number) =>
  z
    .object({
      maximum_duration: z.number().default(defaultDuration),
      size: z.number().default(720),
      file_type: z.enum(['mov', 'mp4']).default('mp4'),
    })
    .transform((details) => camelcaseKeys(details))
    .prefault({});

const AndroidCameraVideoRecordingConfigSchema = z.object({
  default: videoRecordingDetails(2500),
  long: videoRecordingDetails(10_000),
});
export type AndroidCameraVideoRecordingConfig = z.output<typeof AndroidCameraVideoRecordingConfigSchema>;
export type VideoRecordingDetails = AndroidCameraVideoRecordingConfig['default'];
export const AndroidCameraVideoRecordingConfigJsonCodec = jsonCodec(AndroidCameraVideoRecordingConfigSchema);

export const getDefaultAndroidCameraVideoRecordingConfig = () =>
  AndroidCameraVideoRecordingConfigSchema.parse({});
