/** Built-in JSON values: the defaults of their keys, and what getters fall back to. */

export const getDefaultQuickReactionParams = () => ({
  suggestions_enabled: true,
  time_weight: 0.4,
  frequency_weight: 0.6,
  default_bonus_count: 6,
  default_reactions: ['💛', '🔥', '😂', '👍', '💀'],
});

/**
 * The preview's 1280 by 720 is the 16:9 that `resolution` names, so change them together.
 */
export const getBuiltInCameraConfig = () =>
  ({
    video: { resolution: 'HD_16_9', preview_width: 1280, preview_height: 720, output_size: 720 },
    photo: {},
    capture_method: 'takeSnapshot',
    exposure_bias_video: 0,
  }) as const;

/** Durations in milliseconds. The camera records by `default`. */
export const getBuiltInVideoRecordingConfig = () =>
  ({
    default: { maximum_duration: 2500, size: 720, file_type: 'mp4' },
    long: { maximum_duration: 10_000, size: 720, file_type: 'mp4' },
  }) as const;

/**
 * With each preference false, falling back to this record switches none of them on.
 */
export const getDefaultNotificationPreferences = () => ({
  quorvale_prompt: false,
  new_quorvale_posts: false,
  memory_moments: false,
  new_moments: false,
  live_activities: false,
  daily_reminder: false,
});

/**
 * A `prompt_interval` of null means no prompt. The key has to stay, since
 * `BirthdayFeatureConfigSchema` accepts null but not a missing member.
 */
export const getDefaultBirthdayFeatureConfig = () => ({
  profile_menu: false,
  prompt_interval: null,
  show_frame: false,
});

export const getDefaultAppsflyerSharingFilterPartners = () => [
  'facebook_int',
  'googleadwords_int',
  'tiktokglobal_int',
  'applovin_int',
  'snapchat_int',
];

/**
 * The `max-age` is 365 days in seconds, and `immutable` tells caches not to ask again meanwhile.
 * Changed content therefore needs a new address.
 */
export const getDefaultQuorvaleRenditionConfig = () => ({
  main: { size: 2160, quality: 0.5, format: 'jpeg' },
  thumbnail: { size: 600, quality: 0.5, format: 'jpeg' },
  cache_control: { quorvale: 'public, max-age=31536000, immutable' },
});

/**
 * `getRemoteConfigDefaults` turns this into JSON text for `android_auth_config`, so it may hold
 * only what JSON can carry; a member set to undefined would vanish.
 */
export const getDefaultAuthConfig = () => ({
  auth_button_config: 'bifurcated',
  create_account_auth_type_config: 'email',
  sign_in_auth_type_config: 'email_primary_phone_secondary',
  prompt_for_email_after_phone_sign_in: true,
  allow_skip_email_after_phone_sign_in: true,
  unlink_phone_number_setting: false,
  use_password_for_phone_auth: true,
  allow_skip_email_existing_user: true,
  prompt_username_sign_up: false,
  prompt_username_sign_in: false,
  allow_skip_username_sign_in: false,
});
