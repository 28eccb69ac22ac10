import { getBoolean, getNumber, getString } from '../../native/remoteConfigClient';
import { buildConfig } from '../buildConfig';
import { logger } from '../logger';
import { bannerConfigOff, getRemoteConfigDefaults, type RemoteConfigDefaults } from './defaults';
import { getValueWithDefaultOverride } from './service';

type KeyOf<Value> = {
  [Key in keyof RemoteConfigDefaults]: RemoteConfigDefaults[Key] extends Value ? Key : never;
}[keyof RemoteConfigDefaults];

type FlagKey = KeyOf<boolean> | 'beta_features_enabled' | 'android_persist_onboarding_step';
type TextKey =
  | KeyOf<string>
  | 'force_upgrade_version_pattern_android'
  | 'recommend_upgrade_version_pattern_android'
  | 'settings_twitter_url'
  | 'settings_tiktok_url'
  | 'settings_instagram_url';

const flag = (key: FlagKey) => () => getBoolean(key);
const number = (key: KeyOf<number>) => () => getNumber(key);
const text = (key: TextKey) => () => getString(key);
const textOr = (key: TextKey, getFallback: () => string) => () => getString(key) || getFallback();
const trimmedTextOrNull = (key: TextKey) => () => getString(key).trim() || null;

/** For sizes and counts with which nothing works at 0, which is also what a text that is no number gives. */
const positiveNumber = (key: KeyOf<number>) => () => {
  const value = getNumber(key);
  if (value > 0) return value;
  logger.error(new Error(`Invalid value for ${key}`));
  return getRemoteConfigDefaults()[key];
};

// Service and updates
export const functionsDomains = text('functions_domains');
export const forceUpgradeVersionPattern = text('force_upgrade_version_pattern_android');
export const recommendUpgradeVersionPattern = text('recommend_upgrade_version_pattern_android');
export const betaFeaturesEnabled = flag('beta_features_enabled');

// Analytics and crash reports
export const sentrySampleRate = number('sentry_sample_rate');
export const sentryTracesSampleRate = number('sentry_trace_sample_rate');
export const sentryProfilesSampleRate = number('sentry_profiles_sample_rate');
export const sentryPerformanceTracking = flag('sentry_performance_tracking');
export const sentrySessionTracking = flag('sentry_session_tracking');
export const sentryTombstone = flag('sentry_tombstone');
export const androidReadopsAmplitudeLogging = flag('android_readops_amplitude_logging');
export const androidUserSchemaLogEnabled = flag('android_user_schema_log_enabled');
export const androidSendDebugInfo = flag('android_send_debug_info');

// Uploads and downloads
export const imageStorageBucket = text('storage_bucket');
export const videoStorageBucket = text('video_storage_bucket');
export const quorvaleStorageBucket = text('quorvale_storage_bucket');
export const imageUploadCacheControl = text('image_upload_cache_control');
export const videoUploadCacheControl = text('video_upload_cache_control');
export const androidUploadThumbnailImageQuality = positiveNumber('android_upload_thumbnail_image_quality');
export const androidUploadThumbnailImageSize = positiveNumber('android_upload_thumbnail_image_size');
export const androidUploadUseWebpThumbnail = flag('android_upload_use_webp_thumbnail');
export const androidForegroundServiceEnabled = flag('android_foreground_service_enabled');
export const androidUploadFailureNotificationEnabled = flag('android_upload_failure_notification_enabled');
export const androidAbusiveContentHandlingEnabled = flag('android_abusive_content_handling_enabled');
export const androidCdnEnabled = flag('android_cdn_in_app_enabled');
export const androidVideoCdnEnabled = flag('android_video_cdn_enabled');
export const androidCdnBaseUrl = text('android_cdn_base_url');
export const androidVideoPlayerEnabled = flag('android_video_player_enabled');

// History, friends cache and catch-up
export const androidHistoryFriendCardEnabled = flag('android_history_friend_card_enabled');
export const androidUseThumbnailsInTimeline = flag('android_use_thumbnails_in_timeline');
export const androidFriendsCacheThresholdMs = number('android_friends_cache_threshold_ms');
export const androidFetchUsersBatchSize = number('android_fetch_users_batch_size');
export const androidHistoryManagerV3SnapshotSize = positiveNumber('android_history_manager_v3_snapshot_size');
export const androidHistoryManagerV4PageSize = positiveNumber('android_history_manager_v4_page_size');
export const androidHistoryManagerV4MinResults = positiveNumber('android_history_manager_v4_min_results');
export const androidHistoryManagerMaxWindowSize = number('android_history_manager_max_window_size');
export const androidHistoryCacheIgnoreReachedEnd = flag('android_history_cache_ignore_reached_end');
export const androidHistoryCacheMaxWindowAgeMs = number('android_history_cache_max_window_age_ms');
export const androidMarkMomentAsViewed = flag('android_mark_moment_as_viewed');
export const androidCatchUpEnabled = flag('android_catch_up_enabled');
export const androidCatchUpDebugAlwaysOpen = flag('android_catch_up_debug_always_open');
export const isCatchUpAlwaysOpenDebugActive = () => buildConfig.isBeta && androidCatchUpDebugAlwaysOpen();
export const androidJournalingCachedMonths = number('android_journaling_cached_months');

// Ads and privacy choices
export const androidHistoryAdsEnabled = flag('android_history_ads_enabled');
export const historyAdsEarliestLegalNoticeDate = number('history_ads_earliest_legal_notice_date');
export const androidHistoryAdsFirstSlot = number('android_history_ads_first_slot');
export const androidHistoryAdsInterval = number('android_history_ads_interval');
export const androidHistoryAdsFetchDistance = number('android_history_ads_fetch_distance');
export const androidHistoryAdsDebugMode = flag('android_history_ads_debug_mode');
export const androidHistoryAdsReportingEnabled = flag('android_history_ads_reporting_enabled');
export const androidPrivacyChoicesSettingEnabled = flag('android_privacy_choices_setting_enabled');
export const androidPrivacyChoicesOptOutTitle = text('android_privacy_choices_opt_out_title');
export const androidPrivacyChoicesOptOutDescription = text('android_privacy_choices_opt_out_description');

// Captions
export const androidOverlayItemsEnabled = text('android_overlay_items_enabled');
export const overlayItems = text('overlay_items');
export const androidLinkCaptionLinkEnabled = flag('android_link_caption_link_enabled');
export const androidMusicCaptionSendEnabled = flag('android_music_caption_send_enabled');

// Actions that carry an anti-bot token when attestation gives none
export const androidSignupRecaptchaEnabled = flag('android_signup_recaptcha_enabled');
export const androidUsernamesRecaptchaEnabled = flag('android_usernames_recaptcha_enabled');
export const androidFriendingRecaptchaEnabled = flag('android_friending_recaptcha_enabled');
export const androidGroupMembershipRecaptchaEnabled = flag('android_group_membership_recaptcha_enabled');
export const androidDataExportRecaptchaEnabled = flag('android_data_export_recaptcha_enabled');
export const androidLocationCaptionRecaptchaEnabled = flag('android_location_caption_recaptcha_enabled');

// Groups and conversations
const groupsFeatureModes = [
  'websocket_only',
  'sync_only',
  'sync_enabled_no_creation',
  'enabled',
  'disabled',
] as const;
export type GroupsFeatureMode = (typeof groupsFeatureModes)[number];

export function groupsFeatureMode(): GroupsFeatureMode {
  const value = getString('groups_feature_mode').trim();
  return groupsFeatureModes.find((mode) => mode === value) ?? 'disabled';
}
export const groupsUserLimit = number('groups_user_limit');
export const groupsWebSocketUrl = trimmedTextOrNull('groups_websocket_url');
export const groupsForceFullRefetchOnColdStartToken = trimmedTextOrNull(
  'groups_force_full_refetch_on_cold_start',
);
export const androidUnsendMessageEnabled = flag('android_unsend_message_enabled');

// Friends and invites
export const maxFriendsCount = number('max_friends_count');
export const androidQrCodeDiscoveryTooltipsEnabled = flag('android_qr_code_discovery_tooltips_enabled');
export const androidCopyLinkEnabled = flag('android_copy_link_enabled');

// Sign-in
export const androidAuthConfig = text('android_auth_config');
export const androidPersistOnboardingStepEnabled = flag('android_persist_onboarding_step');

// Camera, gallery and haptics
export const androidOrientationRotationEnabled = flag('android_orientation_rotation_enabled');
export const androidCameraRollHomePreviewEnabled = flag('android_camera_roll_home_preview');
export const androidGalleryFlashListEnabled = flag('android_gallery_flash_list_enabled');
export const androidGalleryInitialNum = positiveNumber('android_gallery_initial_num');
export const androidGalleryWindowSize = positiveNumber('android_gallery_window_size');
export const androidHapticsEnabled = flag('android_haptics_enabled');

// Quorvale: some accounts have it unless the server itself says otherwise
const hasQuorvaleByDefault = (uid: string) => buildConfig.builtInAccounts.includes(uid);

export const androidQuorvaleEnabled = (uid: string) =>
  hasQuorvaleByDefault(uid)
    ? getValueWithDefaultOverride('android_quorvale_enabled', true).asBoolean()
    : getBoolean('android_quorvale_enabled');

export const androidQuorvaleBannerConfig = (uid: string) =>
  hasQuorvaleByDefault(uid)
    ? getValueWithDefaultOverride('android_quorvale_banner_config', bannerConfigOff).asString()
    : getString('android_quorvale_banner_config');

export const androidQuorvaleRenditionConfig = text('android_quorvale_rendition_config');
export const androidQuorvaleNotificationsV2Enabled = flag('android_quorvale_notifications_v2_enabled');

// Settings and help
export const androidWidgetWorkmanagerEnabled = flag('android_widget_workmanager_enabled');
export const androidYearOfTheHorseIconEnabled = flag('android_year_of_the_horse_icon_enabled');
export const helpCenterEnabled = flag('help_center');
export const helpCenterUrl = text('help_center_url');
export const parentCenterEnabled = flag('parent_center');
export const parentCenterUrl = text('parent_center_url');
export const safetyCenterEnabled = flag('safety_center');
export const safetyCenterUrl = text('safety_center_url');
export const settingsTwitterURL = textOr('settings_twitter_url', () => buildConfig.socialPages.twitter);
export const settingsTikTokURL = textOr('settings_tiktok_url', () => buildConfig.socialPages.tikTok);
export const settingsInstagramURL = textOr('settings_instagram_url', () => buildConfig.socialPages.instagram);
export const androidUserDataExportEnabled = flag('android_user_data_export_enabled');
