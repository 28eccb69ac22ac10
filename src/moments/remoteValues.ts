/*
 * Names the remote settings for uploads, the history's loading and cache, and its ads. Each
 * constant is a function that its users call when they need the value, not a value read at import.
 */
import { remoteFlag, remoteNumber, remotePositiveNumber, remoteText } from '../core/remoteConfig/remoteValue';

export const videoStorageBucket = remoteText('video_storage_bucket');
export const imageUploadCacheControl = remoteText('image_upload_cache_control');
export const videoUploadCacheControl = remoteText('video_upload_cache_control');
export const androidUploadThumbnailImageSize = remotePositiveNumber('android_upload_thumbnail_image_size');
export const androidForegroundServiceEnabled = remoteFlag('android_foreground_service_enabled');
export const androidUploadFailureNotificationEnabled = remoteFlag(
  'android_upload_failure_notification_enabled',
);
export const androidHistoryManagerV3SnapshotSize = remotePositiveNumber(
  'android_history_manager_v3_snapshot_size',
);
export const androidHistoryManagerV4PageSize = remotePositiveNumber('android_history_manager_v4_page_size');
export const androidHistoryManagerMaxWindowSize = remoteNumber('android_history_manager_max_window_size');
export const androidHistoryCacheIgnoreReachedEnd = remoteFlag('android_history_cache_ignore_reached_end');
export const androidHistoryCacheMaxWindowAgeMs = remoteNumber('android_history_cache_max_window_age_ms');
export const androidMarkMomentAsViewed = remoteFlag('android_mark_moment_as_viewed');

export const androidHistoryAdsEnabled = remoteFlag('android_history_ads_enabled');
/**
 * In seconds, as it is compared with the sign-up time in seconds; a sign-up at exactly this time
 * is eligible.
 */
export const historyAdsEarliestLegalNoticeDate = remoteNumber('history_ads_earliest_legal_notice_date');
/**
 * Also the number of moments before the first ad. Zero or less means no ads at all.
 */
export const androidHistoryAdsFirstSlot = remoteNumber('android_history_ads_first_slot');
/**
 * Counted in moments, not pages: 3 and then 5 give ads after 3, 8 and 13 moments. Zero or less
 * means no ads, which also avoids a division by zero.
 */
export const androidHistoryAdsInterval = remoteNumber('android_history_ads_interval');
