/*
 * Turns camera and recording settings written as JSON in snake_case into typed camelCase objects,
 * and fills the gaps from the app's built-in records. Both schemas serve twice: wrapped in
 * jsonCodec they read text, and parsing an empty object with them yields the plain defaults.
 * Defaults and sent settings therefore have the same shape, and a new field has to be added in one
 * place.
 */
import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { jsonCodec } from '../../core/jsonCodec';
import {
  getBuiltInCameraConfig,
  getBuiltInVideoRecordingConfig,
} from '../../core/remoteConfig/builtInRecords';
import { CommonResolutions } from '../../native/commonResolutions';

type ResolutionName = keyof typeof CommonResolutions;

/**
 * Object.keys returns plain strings, so the cast restores the union of names that the output type
 * needs.
 */
const ResolutionNameSchema = z.literal(Object.keys(CommonResolutions) as ResolutionName[], {
  error: 'Expected a CommonResolutions name',
});

/**
 * Zod hands out a default as it stands, without checking it against the field's schema, so the
 * built-in record itself must hold valid values.
 */
const builtIn = getBuiltInCameraConfig();

/**
 * prefault feeds an empty object through the inner schema when a section is left out, so its
 * defaults and its renaming still run. camelcaseKeys renames one level by default, which is why
 * video and photo have transforms of their own besides the outer one.
 */
const AndroidCameraConfigSchema = z
  .object({
    video: z
      .object({
        resolution: ResolutionNameSchema.default(builtIn.video.resolution),
        aspect_ratio: z.enum(['4:3', '16:9']).optional(),
        preview_width: z.number().default(builtIn.video.preview_width),
        preview_height: z.number().default(builtIn.video.preview_height),
        output_size: z.number().default(builtIn.video.output_size),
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
    capture_method: z.enum(['takeSnapshot', 'takePhoto']).default(builtIn.capture_method),
    exposure_bias_video: z.number().default(builtIn.exposure_bias_video),
  })
  .transform((config) => camelcaseKeys(config));
export type AndroidCameraConfig = z.output<typeof AndroidCameraConfigSchema>;
export const AndroidCameraConfigJsonCodec = jsonCodec(AndroidCameraConfigSchema);
export const getDefaultAndroidCameraConfig = () => AndroidCameraConfigSchema.parse({});

const builtInRecording = getBuiltInVideoRecordingConfig();

/**
 * Builds the schema for one kind of recording, with that kind's own built-in record behind its
 * fields. A config that sends just the size for long keeps the long duration and file type.
 */
const videoRecordingDetails = (details: (typeof builtInRecording)['default' | 'long']) =>
  z
    .object({
      maximum_duration: z.number().default(details.maximum_duration),
      size: z.number().default(details.size),
      file_type: z.enum(['mov', 'mp4']).default(details.file_type),
    })
    .transform((recording) => camelcaseKeys(recording))
    .prefault({});

const AndroidCameraVideoRecordingConfigSchema = z.object({
  default: videoRecordingDetails(builtInRecording.default),
  long: videoRecordingDetails(builtInRecording.long),
});
export type AndroidCameraVideoRecordingConfig = z.output<typeof AndroidCameraVideoRecordingConfigSchema>;
export type VideoRecordingDetails = AndroidCameraVideoRecordingConfig['default'];
export const AndroidCameraVideoRecordingConfigJsonCodec = jsonCodec(AndroidCameraVideoRecordingConfigSchema);

export const getDefaultAndroidCameraVideoRecordingConfig = () =>
  AndroidCameraVideoRecordingConfigSchema.parse({});
