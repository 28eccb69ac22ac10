/*
 * Binds the remote config keys for history ads and the gallery to exported values, each made by
 * the helper for its kind: a flag, a number or a positive number.
 */
import { remoteFlag, remoteNumber, remotePositiveNumber } from '../core/remoteConfig/remoteValue';

export const androidHistoryAdsFetchDistance = remoteNumber('android_history_ads_fetch_distance');
export const androidHistoryAdsDebugMode = remoteFlag('android_history_ads_debug_mode');
export const androidHistoryAdsReportingEnabled = remoteFlag('android_history_ads_reporting_enabled');
export const androidGalleryFlashListEnabled = remoteFlag('android_gallery_flash_list_enabled');
export const androidGalleryInitialNum = remotePositiveNumber('android_gallery_initial_num');
export const androidGalleryWindowSize = remotePositiveNumber('android_gallery_window_size');
