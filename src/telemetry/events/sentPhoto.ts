/*
 * Builds the one large event that describes a photo or video as it was sent. The flat fields are
 * copied under new names, and helpers add groups for the media, the plain text, the overlay and
 * the camera. The groups are spread in a fixed order, so a later one overrides an earlier one with
 * the same key. Values that don't apply are left out or sent as undefined instead of being filled
 * with a guess.
 */
import { containsOnlyEmojis, emojiCount } from '../../core/emoji';
import { logger } from '../../core/logger';
import { type MediaType, MediaTypes } from '../../core/mediaTypes';
import { listedAndAttribution } from '../delivery';
import { event } from '../event';
import { type SentCaption, sentCaptionParams } from './sentCaption';

type Maybe<Value> = Value | null | undefined;

interface Size {
  width?: number;
  height?: number;
}

/** What the camera knows of a capture when it is sent. */
export interface CaptureAnalytics {
  showPersonally: boolean;
  friendsCount: number;
  totalFriendCount: number;
  destination: string;
  group?: Maybe<string>;
  sentToGroupOnly: boolean;
  /**
   * Counts only when there is a plain caption; a missing count is taken as not multiline.
   */
  captionLinesCount?: Maybe<number>;
  flashOn: boolean;
  backFacing: boolean;
  isMirrored?: Maybe<boolean>;
  /**
   * Sent for captures alone; a picture from the library drops it.
   */
  zoom?: Maybe<number>;
  cameraCaptureMethod?: Maybe<string>;
  cameraPerformanceTapToRender?: Maybe<number>;
  cameraPerformanceMethodCallToRender?: Maybe<number>;
  captureTriggerStart?: Maybe<string>;
  captureTriggerEnd?: Maybe<string>;
  videoFileQuality?: Maybe<string | number>;
  /** Seconds. */
  defaultMaximumDuration?: Maybe<number>;
  /** What the camera was asked for; the first filter that names a property decides. */
  cameraFormatFilters?: Maybe<
    {
      videoAspectRatio?: number;
      photoAspectRatio?: number;
      videoResolution?: 'max' | Size;
      photoResolution?: 'max' | Size;
    }[]
  >;
  /**
   * When missing, the size and field-of-view keys are left out altogether.
   */
  cameraFormat?: Maybe<{
    photoWidth: number;
    photoHeight: number;
    videoWidth: number;
    videoHeight: number;
    fieldOfView?: number;
  }>;
  /**
   * A minZoom or maxZoom of 0 is treated as unknown and sent as undefined.
   */
  cameraDevice?: Maybe<{ id: string; focalLength?: Maybe<number>; minZoom: number; maxZoom: number }>;
}

export interface SentPhotoEventInput extends CaptureAnalytics {
  /**
   * When missing, the event has no content_type and no camera_roll key.
   */
  mediaToUpload?: Maybe<{ type: MediaType; duration?: Maybe<number>; fileSize?: Maybe<number> }>;
  pickedFriends: boolean;
  /** The plain text; empty when there is none. */
  caption: string;
  overlay?: Maybe<SentCaption>;
  thumbnailSize?: Maybe<number>;
  thumbnailFileType?: Maybe<string>;
  uploadDuration?: Maybe<number>;
  persistedCount?: Maybe<number>;
  retryAttempts?: Maybe<number>;
}

/** Recordings end a little late, so a full one is longer than its limit. */
const DURATION_TOLERANCE_SECONDS = 0.2;

/**
 * contains_caption starts as false and must stay above the caption and overlay spreads, which may
 * set it to true. An empty caption or a missing overlay spreads to nothing. Moving the default
 * below them would report each photo as having no caption.
 */
export const logSentPhoto = event('sent_image', listedAndAttribution, (photo: SentPhotoEventInput) => ({
  sent_personally: photo.showPersonally,
  friends_count: photo.friendsCount,
  total_friend_count: photo.totalFriendCount,
  picked_friends: photo.pickedFriends,
  destination: photo.destination,
  group: photo.group,
  sent_to_group_only: photo.sentToGroupOnly,
  thumbnail_file_size: photo.thumbnailSize,
  thumbnail_file_type: photo.thumbnailFileType,
  flash_on: photo.flashOn,
  back_facing: photo.backFacing,
  is_mirrored: photo.isMirrored,
  camera_capture_method: photo.cameraCaptureMethod,
  camera_performance_tap_to_render: photo.cameraPerformanceTapToRender,
  camera_performance_method_call_to_render: photo.cameraPerformanceMethodCallToRender,
  capture_trigger_start: photo.captureTriggerStart,
  capture_trigger_end: photo.captureTriggerEnd,
  upload_duration: photo.uploadDuration,
  persisted_count: photo.persistedCount,
  retry_attempts: photo.retryAttempts,
  ...mediaParams(photo),
  contains_caption: false,
  ...(photo.caption && textParams(photo.caption, photo.captionLinesCount)),
  ...(photo.overlay && sentCaptionParams(photo.overlay)),
  ...cameraParams(photo),
}));

/**
 * Picks the parameters by media type. video_is_long stays undefined when no limit is known, while
 * a missing duration counts as 0 and gives false. With a limit of 10, a video of 10.2 seconds is
 * not long and one of 10.3 is.
 */
function mediaParams({ mediaToUpload, zoom, videoFileQuality, defaultMaximumDuration }: SentPhotoEventInput) {
  if (!mediaToUpload) return {};
  const { type, duration, fileSize } = mediaToUpload;
  switch (type) {
    case MediaTypes.cameraRollImage:
      return { camera_roll: true, content_type: 'image' };
    case MediaTypes.capturedImage:
      return { camera_roll: false, content_type: 'image', zoom };
    case MediaTypes.capturedVideo:
      return {
        camera_roll: false,
        content_type: 'video',
        video_duration: duration,
        video_file_size: fileSize,
        video_file_quality: videoFileQuality,
        video_is_long: defaultMaximumDuration
          ? (duration ?? 0) > defaultMaximumDuration + DURATION_TOLERANCE_SECONDS
          : undefined,
        zoom,
      };
    // An unknown type is logged but doesn't throw, so the event still goes out with the rest of
    // its parameters.
    default:
      logger.error(new Error('Media type is not supported'));
      return {};
  }
}

/**
 * The length is in UTF-16 units, so most emojis count as two or more: 'Hi 💛' has length 5 but one
 * emoji.
 */
const textParams = (caption: string, lines: Maybe<number>) => ({
  contains_caption: true,
  caption_length: caption.length,
  caption_is_multiline: (lines ?? 0) > 1,
  caption_contains_emojis: emojiCount(caption),
  caption_contains_only_emojis: containsOnlyEmojis(caption),
});

function cameraParams({ cameraFormatFilters, cameraFormat, cameraDevice }: SentPhotoEventInput) {
  // Object.assign lets later sources win, so the list is reversed to let the first filter decide.
  // toReversed makes a copy and leaves the caller's array in order. A property that is present but
  // undefined in an earlier filter still overrides a later one.
  const filters = Object.assign({}, ...(cameraFormatFilters ?? []).toReversed());
  return {
    android_format_filter_video_ratio: filters.videoAspectRatio,
    android_format_filter_photo_ratio: filters.photoAspectRatio,
    android_format_filter_video_size: sizeText(filters.videoResolution),
    android_format_filter_photo_size: sizeText(filters.photoResolution),
    ...(cameraFormat && {
      android_format_photo_size: `${cameraFormat.photoWidth}x${cameraFormat.photoHeight}`,
      android_format_video_size: `${cameraFormat.videoWidth}x${cameraFormat.videoHeight}`,
      android_format_fov: cameraFormat.fieldOfView,
    }),
    ...(cameraDevice && {
      android_camera_id: cameraDevice.id,
      android_camera_focal_length: hundredths(cameraDevice.focalLength),
      android_camera_min_zoom: hundredths(cameraDevice.minZoom || null),
      android_camera_max_zoom: hundredths(cameraDevice.maxZoom || null),
    }),
  };
}

/**
 * A size with one side missing keeps the 'x' to show which side is known: a width of 1920 alone
 * gives '1920x'. 'max' and undefined pass through.
 */
const sizeText = (size: 'max' | Size | undefined) =>
  typeof size === 'object' ? `${size.width ?? ''}x${size.height ?? ''}` : size;

/**
 * Rounds to two decimals, so 7.456 becomes 7.46. Null gives undefined, but 0 stays 0, which is why
 * the zoom limits turn 0 into null first.
 */
const hundredths = (value: Maybe<number>) => (value == null ? undefined : Math.round(value * 100) / 100);
