/*
 * Gathers the value that each remote setting has before the server sends one: a flat object of
 * booleans, numbers and strings, made from constants, the neighbouring built-in records and
 * captions, and the build's own configuration. `remoteValue.ts` derives from it which getter
 * accepts which key. Structured values are turned into text here and decoded again by whoever
 * reads them, so a default has to fit the codec of its key.
 */
import { buildConfig } from '../buildConfig';
import { defaultOverlayCatalogue } from './builtInCaptions';
import {
  getBuiltInCameraConfig,
  getBuiltInVideoRecordingConfig,
  getDefaultAppsflyerSharingFilterPartners,
  getDefaultAuthConfig,
  getDefaultBirthdayFeatureConfig,
  getDefaultNotificationPreferences,
  getDefaultQuickReactionParams,
  getDefaultQuorvaleRenditionConfig,
} from './builtInRecords';

// The crash reporter starts before any remote value can be read, so it needs these by name.
export const SENTRY_DEFAULT_SAMPLE_RATE = 0.05;
/**
 * A share, not a percentage: 0.001 keeps about one trace in a thousand, while 0.05 above keeps one
 * error in twenty.
 */
export const SENTRY_DEFAULT_TRACES_SAMPLE_RATE = 0.001;
/**
 * At 0 no profile is taken.
 */
export const SENTRY_DEFAULT_PROFILES_SAMPLE_RATE = 0;
/**
 * This switch and the two after it also serve as defaults of their remote keys, so a change here
 * reaches both the early start and the later reading.
 */
export const SENTRY_DEFAULT_ENABLE_AUTO_PERFORMANCE_TRACKING = false;
export const SENTRY_DEFAULT_ENABLE_AUTO_SESSION_TRACKING = true;
export const SENTRY_DEFAULT_ENABLE_TOMBSTONE = true;

/**
 * Stands in only when the build gives no interval: `??` lets a 0 from the build through.
 */
const TWELVE_HOURS_IN_SECONDS = 43_200;
/**
 * In milliseconds, unlike the constant above. Seven of these days make 604,800,000, the longest
 * age of a history window; the `max-age` of 604800 for uploads is the same week in seconds.
 */
const DAY_IN_MS = 86_400_000;

/** Seconds between two fetches, unless the server asks for another interval. */
export const getBuildFetchInterval = () =>
  buildConfig.firebase.remoteConfig.refreshIntervalSeconds ?? TWELVE_HOURS_IN_SECONDS;

/**
 * Already text, because its key holds JSON as a string. Whoever imports it has to parse it before
 * looking at `display_mode`.
 */
export const bannerConfigOff = JSON.stringify({
  display_mode: 'off',
  recurring_schedule: null,
  profile_always: true,
});

/** What every setting is until the server says otherwise. JSON values are held as text. */
export function getRemoteConfigDefaults() {
  // Addresses and buckets that the build leaves out become empty strings, which `remoteText` takes
  // as unset and answers with its own fallback. `isBeta` adds five overlay types to the three that
  // are on in any build, so a beta build starts with eight.
  const { api, cdn, firebase, help, isBeta } = buildConfig;
  // Built anew at each call. Units differ by key: `refresh_interval` is in seconds, names ending
  // in `_ms` are in milliseconds, and the earliest notice date is in seconds since 1970, its month
  // 10 being November because months count from 0. A number read through `remotePositiveNumber`
  // needs a default above 0, since that getter returns the default unchecked. For JSON read by
  // `remoteJson`, an empty string normally means unset and gives the getter's fallback, while '[]'
  // is a real, empty list.
  return {
    refresh_interval: getBuildFetchInterval(),
    functions_domains: JSON.stringify([api.baseUrl]),
    third_party_sdk_urls: '{}',
    feature_gates: JSON.stringify({
      remove_ads: 'enabled',
      unlimited_friends: 'enabled',
      brivet_views: 'enabled',
    }),

    sentry_sample_rate: SENTRY_DEFAULT_SAMPLE_RATE,
    sentry_trace_sample_rate: SENTRY_DEFAULT_TRACES_SAMPLE_RATE,
    sentry_profiles_sample_rate: SENTRY_DEFAULT_PROFILES_SAMPLE_RATE,
    sentry_performance_tracking: SENTRY_DEFAULT_ENABLE_AUTO_PERFORMANCE_TRACKING,
    sentry_session_tracking: SENTRY_DEFAULT_ENABLE_AUTO_SESSION_TRACKING,
    sentry_tombstone: SENTRY_DEFAULT_ENABLE_TOMBSTONE,
    android_readops_amplitude_logging: false,
    android_user_schema_log_enabled: false,
    android_send_debug_info: true,

    storage_bucket: firebase.storage.defaultImageBucket ?? '',
    video_storage_bucket: firebase.storage.defaultVideoBucket ?? '',
    quorvale_storage_bucket: firebase.storage.defaultQuorvaleBucket ?? '',
    image_upload_cache_control: 'public, max-age=604800',
    video_upload_cache_control: 'public, max-age=604800',
    android_upload_thumbnail_image_quality: 0.83,
    android_upload_thumbnail_image_size: 1020,
    android_upload_use_webp_thumbnail: true,
    android_foreground_service_enabled: true,
    android_upload_failure_notification_enabled: false,
    android_abusive_content_handling_enabled: false,
    android_cdn_in_app_enabled: true,
    android_video_cdn_enabled: true,
    android_cdn_base_url: cdn.defaultBasePath ?? '',
    android_video_player_enabled: true,

    android_history_friend_card_enabled: true,
    android_use_thumbnails_in_timeline: true,
    android_friends_cache_threshold_ms: DAY_IN_MS,
    android_fetch_users_batch_size: 20,
    android_history_manager_v3_snapshot_size: 50,
    android_history_manager_v4_page_size: 24,
    android_history_manager_v4_min_results: 48,
    android_history_manager_max_window_size: 500,
    android_history_cache_ignore_reached_end: true,
    android_history_cache_max_window_age_ms: 7 * DAY_IN_MS,
    android_mark_moment_as_viewed: true,
    android_catch_up_enabled: false,
    android_catch_up_debug_always_open: false,
    android_journaling_cached_months: 0,

    android_history_ads_enabled: false,
    history_ads_earliest_legal_notice_date: Date.UTC(2023, 10, 1) / 1000,
    android_history_ads_first_slot: 3,
    android_history_ads_interval: 5,
    android_history_ads_fetch_distance: 4,
    android_history_ads_debug_mode: false,
    android_history_ads_reporting_enabled: false,
    android_history_ads_test_ad: '',
    nimbus_us_privacy_string_opted_out: '1-YN',
    android_privacy_choices_setting_enabled: false,
    android_privacy_choices_opt_out_title: 'Opt out of targeted advertising',
    android_privacy_choices_opt_out_description:
      'You can use this toggle to prevent us sharing additional information for cross-context targeted advertising.\n' +
      'This setting applies only to users in California.',

    android_overlay_items_enabled: JSON.stringify([
      'standard',
      'time',
      'static_content',
      ...(isBeta ? ['location', 'weather', 'review', 'music', 'streak'] : []),
    ]),
    overlay_items: JSON.stringify(defaultOverlayCatalogue),
    android_link_caption_link_enabled: true,
    android_music_caption_send_enabled: false,

    android_signup_recaptcha_enabled: true,
    android_usernames_recaptcha_enabled: true,
    android_friending_recaptcha_enabled: true,
    android_group_membership_recaptcha_enabled: true,
    android_data_export_recaptcha_enabled: true,
    android_location_caption_recaptcha_enabled: true,

    groups_feature_mode: 'enabled',
    groups_user_limit: 16,
    groups_websocket_url: api.groupsWebsocketUrl ?? '',
    groups_force_full_refetch_on_cold_start: '',
    websocket_groups_heartbeat_interval: 30,
    android_groups_rich_notifications_enabled: true,
    android_unsend_message_enabled: true,

    // Counts only while the gate `unlimited_friends` is disabled, here and at the server.
    max_friends_count: 20,
    invite_link_types: JSON.stringify([
      'InstagramDirectMessages',
      'SnapchatMessages',
      'Messages',
      'WhatsApp',
      'Telegram',
      'Messenger',
      'Line',
      'KakaoTalk',
      'Link',
    ]),
    prominent_find_friends_link_types: JSON.stringify([
      'InstagramDirectMessages',
      'SnapchatMessages',
      'Messages',
      'Link',
    ]),
    appsflyer_sharing_filter_partners: JSON.stringify(getDefaultAppsflyerSharingFilterPartners()),
    android_qr_code_config: JSON.stringify({ profile_enabled: false, scanning_enabled: false }),
    android_qr_code_discovery_tooltips_enabled: false,
    android_copy_link_enabled: false,

    android_auth_config: JSON.stringify(getDefaultAuthConfig()),

    android_camera_config: JSON.stringify(getBuiltInCameraConfig()),
    android_camera_video_recording: JSON.stringify(getBuiltInVideoRecordingConfig()),
    android_orientation_rotation_enabled: true,
    android_camera_roll_home_preview: true,
    android_gallery_flash_list_enabled: true,
    android_gallery_initial_num: 10,
    android_gallery_window_size: 5,
    android_haptics_enabled: false,
    quick_reaction_params: JSON.stringify(getDefaultQuickReactionParams()),

    android_quorvale_enabled: true,
    android_quorvale_banner_config: bannerConfigOff,
    android_quorvale_rendition_config: JSON.stringify(getDefaultQuorvaleRenditionConfig()),
    android_quorvale_notifications_v2_enabled: true,

    journal_holidays: '[]',
    streak_config: JSON.stringify({
      enabled: true,
      enable_streak_record: true,
      minimum_display_count: 0,
      widget_streak_visibility_setting_enabled: true,
      calendar_minimum_streak_visualization_count: 1,
    }),
    android_notification_preferences: JSON.stringify(getDefaultNotificationPreferences()),
    birthday_feature_config: JSON.stringify(getDefaultBirthdayFeatureConfig()),
    android_year_of_the_horse_icon_enabled: false,
    android_widget_workmanager_enabled: false,

    help_center: true,
    help_center_url: help.centerUrl,
    parent_center: true,
    parent_center_url: help.parentCenterUrl,
    safety_center: true,
    safety_center_url: help.safetyCenterUrl,
    android_report_problem_suggestions: '[]',
    android_user_data_export_enabled: false,
  };
}

/**
 * Taken from the function itself, so that keys and value types follow the defaults. Turning a
 * number into text here takes its key away from `remoteNumber` at compile time. Keys without a
 * default, such as `beta_features_enabled`, have to be listed by hand in `remoteValue.ts`.
 */
export type RemoteConfigDefaults = ReturnType<typeof getRemoteConfigDefaults>;
