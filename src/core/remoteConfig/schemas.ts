import camelcaseKeys from 'camelcase-keys';
import { DateTime } from 'luxon';
import { z } from 'zod';
import { CommonResolutions } from '../../native/commonResolutions';
import { isInviteLinkPlatform } from '../inviteLinkPlatform';
import { jsonCodec } from '../jsonCodec';
import { LocalizedStringSchema, StringOrLocalizedStringSchema } from '../localizedString';
import { getDefaultQuickReactionParams } from './builtInRecords';

// Camera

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

// Friends

export const SUPPORTED_API_VERSIONS = ['v1'] as const;
export const ApiVersionSchema = z.enum(SUPPORTED_API_VERSIONS);

export const FofSortWeightsSchema = z.object({
  contact_with_emoji: z.number(),
  fof_per_mutual: z.number(),
  contact_per_mutual: z.number(),
  with_photo: z.number(),
  random: z.number(),
});
export type FofSortWeights = z.output<typeof FofSortWeightsSchema>;

/** Suggestions of friends' friends. */
export const FofConfigSchema = z.object({
  dismissed_list_cap: z.number().default(100),
  sort_weights: FofSortWeightsSchema,
  collapsed_count: z.number().nullish(),
  hide_mutual_count: z.boolean().default(false),
  api_version: ApiVersionSchema.catch('v1'),
});
export type FofConfig = z.output<typeof FofConfigSchema>;
export const FofConfigJsonCodec = jsonCodec(FofConfigSchema.nullable());

const addMissingVersion = (value: unknown) =>
  typeof value === 'object' && value !== null && !('version' in value) ? { ...value, version: 'v1' } : value;

export const FriendRecommendationsResponseSchema = z.preprocess(
  addMissingVersion,
  z.object({
    version: z.literal('v1'),
    recommendations: z.array(z.object({ user_uid: z.string(), mutual_friend_count: z.number() })),
  }),
);

// Invites

export const InviteLinkPlatformsJsonCodec = jsonCodec(
  z.array(z.unknown()).transform((platforms) => platforms.filter(isInviteLinkPlatform)),
);

export const QrCodeConfigJsonCodec = jsonCodec(
  z
    .object({ profile_enabled: z.boolean(), scanning_enabled: z.boolean() })
    .transform((config) => camelcaseKeys(config)),
);
export type QrCodeConfig = z.output<typeof QrCodeConfigJsonCodec>;

export const SharingFilterPartnersSchema = z.array(z.string());
export const SharingFilterPartnersJsonCodec = jsonCodec(SharingFilterPartnersSchema.nullable());

// Rewind

export const DEFAULT_REWIND_EVENT_ID_TEMPLATE = 'rewind_monthly_#month#_#year#';

const DateSchema = z.union([z.string(), z.number()]).transform((value, context) => {
  const date = typeof value === 'number' ? DateTime.fromMillis(value) : DateTime.fromISO(value);
  if (date.isValid) return date;
  context.addIssue(`Expected an ISO 8601 date or milliseconds, got "${value}"`);
  return z.NEVER;
});

const RewindPlaybackConfigSchema = z
  .object({
    moment_uids: z.array(z.string()).optional(),
    user_uids: z.array(z.string()).optional(),
    limit_to_current_user: z.boolean().optional(),
    moment_count: z.int().optional(),
    absolute_start_date: DateSchema.optional(),
    absolute_end_date: DateSchema.optional(),
    relative_duration: z.number().optional(),
    title: z.string().optional(),
    sticker_text: z.string().optional(),
    style: z.string().optional(),
    prompt_save: z.boolean().optional(),
    campaign: z.string().optional(),
    countdown: z.boolean().default(false),
    tiktok_watermark: z.boolean().optional(),
    prompt_share_options: z.boolean().optional(),
    rank_moments: z.boolean().default(false),
  })
  .transform(({ countdown, tiktok_watermark, ...config }) => ({
    ...camelcaseKeys(config),
    playsCountdown: countdown,
    tikTokWatermark: tiktok_watermark,
  }));
export type RewindPlaybackConfig = z.output<typeof RewindPlaybackConfigSchema>;

const RewindEventSchema = z
  .object({
    uid: z.string(),
    override_monthly_schedule: z
      .string()
      .regex(/^\d{4}-(0[1-9]|1[0-2])$/)
      .optional(),
    image_name: z.string().optional(),
    start_at: DateSchema,
    end_at: DateSchema,
    banner_end_at: DateSchema.optional(),
    duration_after_playback: z.number().optional(),
    prefetch_moments: z.boolean().default(false),
    fetch_mode: z.enum(['full', 'sample']).default('full'),
    playback_config: RewindPlaybackConfigSchema,
    widget_config: z.object({ title: z.string() }).optional(),
  })
  .transform(({ prefetch_moments, ...event }) => ({
    ...camelcaseKeys(event),
    isPrefetchEnabled: prefetch_moments,
  }));
export type RewindEvent = z.output<typeof RewindEventSchema>;
export const RewindEventJsonCodec = jsonCodec(RewindEventSchema.nullable());

/** The rewind that opens around each turn of the month. */
const RewindScheduleSchema = z
  .object({
    opens_hours_before_month_turn: z.number().min(0).default(24),
    closes_hours_after_month_turn: z.number().min(0).default(24),
    time_zone: z.string().default('current'),
    event_id_template: z.string().default(DEFAULT_REWIND_EVENT_ID_TEMPLATE),
    prefetch_moments: z.boolean().default(false),
    playback_config: RewindPlaybackConfigSchema.prefault({}),
  })
  .transform(({ prefetch_moments, ...schedule }) => ({
    ...camelcaseKeys(schedule),
    isPrefetchEnabled: prefetch_moments,
  }));
export type RewindSchedule = z.output<typeof RewindScheduleSchema>;
export const RewindScheduleJsonCodec = jsonCodec(RewindScheduleSchema.nullable());

// Journal, streaks and reactions

const JournalHolidaySchema = z.object({
  date_appearing: z.object({
    year: z.number().nullish(),
    month: z.number(),
    day: z.number(),
  }),
  name: z.string(),
  icon_url: z.string(),
});
/** Without a year it comes back every year. */
export type JournalHoliday = z.output<typeof JournalHolidaySchema>;

export const JournalHolidaysJsonCodec = jsonCodec(
  z
    .array(JournalHolidaySchema.nullable().catch(null))
    .transform((holidays) => holidays.filter((holiday) => holiday !== null)),
);

const StreakConfigSchema = z
  .object({
    enabled: z.boolean().catch(true),
    enable_streak_record: z.boolean().catch(true),
    minimum_display_count: z.number().catch(0),
    widget_streak_visibility_setting_enabled: z.boolean().catch(true),
    calendar_minimum_streak_visualization_count: z.number().catch(1),
  })
  .transform((config) => camelcaseKeys(config));
export type StreakConfig = z.output<typeof StreakConfigSchema>;
export const getDefaultStreakConfig = () => StreakConfigSchema.parse({});
export const StreakConfigJsonCodec = jsonCodec(StreakConfigSchema.catch(getDefaultStreakConfig));

const builtInReactions = getDefaultQuickReactionParams();
export const QuickReactionParamsJsonCodec = jsonCodec(
  z.object({
    suggestions_enabled: z.boolean().catch(builtInReactions.suggestions_enabled),
    time_weight: z.number().catch(builtInReactions.time_weight),
    frequency_weight: z.number().catch(builtInReactions.frequency_weight),
    default_bonus_count: z.number().catch(builtInReactions.default_bonus_count),
    default_reactions: z.array(z.string()).catch(builtInReactions.default_reactions),
  }),
);
export type QuickReactionParams = z.output<typeof QuickReactionParamsJsonCodec>;

// Account, reminders and prompts

export const BirthdayFeatureConfigSchema = z.object({
  profile_menu: z.boolean(),
  /** Seconds between two prompts; none or 0 for no prompt. */
  prompt_interval: z.number().nullable(),
  show_frame: z.boolean(),
});
export type BirthdayFeatureConfig = z.output<typeof BirthdayFeatureConfigSchema>;
export const BirthdayFeatureConfigJsonCodec = jsonCodec(BirthdayFeatureConfigSchema.nullable());

export const NotificationSettingsOfferedJsonCodec = jsonCodec(
  z.object({
    memory_moments: z.boolean(),
    new_moments: z.boolean(),
    quorvale_prompt: z.boolean(),
    new_quorvale_posts: z.boolean(),
    live_activities: z.boolean(),
    daily_reminder: z.boolean(),
  }),
);
/** Which notification settings people can see and change. */
export type NotificationSettingsOffered = z.output<typeof NotificationSettingsOfferedJsonCodec>;

const DailyReminderItemSchema = z.looseObject({
  /** Days from now. */
  day: z.number(),
  hour: z.number().optional(),
  title_string: LocalizedStringSchema.optional(),
  body_string: LocalizedStringSchema.optional(),
  body_string_plural: LocalizedStringSchema.optional(),
  streak_body_string: LocalizedStringSchema.optional(),
});
export type DailyReminderItem = z.output<typeof DailyReminderItemSchema>;

const DailyReminderConfigSchema = z.looseObject({
  items: z.array(DailyReminderItemSchema),
  is_time_sensitive: z.boolean().optional(),
  schedule_initial_reminders_on_startup: z.boolean().optional(),
  debug_mode: z.boolean().optional(),
});
export type DailyReminderConfig = z.output<typeof DailyReminderConfigSchema>;
export const DailyReminderConfigJsonCodec = jsonCodec(DailyReminderConfigSchema.nullable());

export const ReportProblemSuggestionsJsonCodec = jsonCodec(
  z.array(
    z
      .object({ uid: z.string(), title: LocalizedStringSchema, help_center_url: z.url() })
      .transform((suggestion) => camelcaseKeys(suggestion)),
  ),
);
export type ReportProblemSuggestion = z.output<typeof ReportProblemSuggestionsJsonCodec>[number];

export const SurveyQuestionSchema = z
  .object({
    survey_title: z.string(),
    survey_subtitle: z.string(),
    survey_options: z.array(z.string()),
    analytics_property_name: z.string(),
    is_randomized: z.boolean().catch(false),
    prompt_user_input: z.boolean().catch(false),
    is_multi_select: z.boolean().catch(false),
  })
  .transform((question) => camelcaseKeys(question));
export type SurveyQuestion = z.output<typeof SurveyQuestionSchema>;

export const SignupSurveySchema = z
  .array(SurveyQuestionSchema)
  .nullish()
  .transform((questions) => (questions ?? []).filter(({ surveyOptions }) => surveyOptions.length));
export const SignupSurveyJsonCodec = jsonCodec(SignupSurveySchema);

const FeatureDiscoveryActionSchema = z.enum([
  'open_settings_app_icon',
  'open_celebrity_invite',
  'open_rewind',
  'open_conversation_list',
]);
export type FeatureDiscoveryAction = z.output<typeof FeatureDiscoveryActionSchema>;

const FeatureDiscoveryItemSchema = z
  .object({
    title: StringOrLocalizedStringSchema,
    body: StringOrLocalizedStringSchema,
    imageURL: z.string().optional(),
    image_url: z.string().optional(),
  })
  .transform(({ title, body, imageURL, image_url }, context) => {
    const imageUrl = imageURL ?? image_url;
    if (imageUrl) return { title, body, imageUrl };
    context.addIssue('Either imageURL or image_url must be provided');
    return z.NEVER;
  });
export type FeatureDiscoveryItem = z.output<typeof FeatureDiscoveryItemSchema>;

export const FeatureDiscoveryPopupConfigSchema = z
  .object({
    campaign: z.string(),
    feature_set: z.array(FeatureDiscoveryItemSchema).min(1),
    tag: StringOrLocalizedStringSchema,
    tag_gradient: z.boolean(),
    title: StringOrLocalizedStringSchema.optional(),
    start_at: z.string(),
    end_at: z.string(),
    use_local_time_zone: z.boolean(),
    primary_button_title: StringOrLocalizedStringSchema.optional(),
    primary_button_action: FeatureDiscoveryActionSchema.optional(),
    secondary_button_title: StringOrLocalizedStringSchema.optional(),
    secondary_button_action: FeatureDiscoveryActionSchema.optional(),
    tertiary_button_title: StringOrLocalizedStringSchema.optional(),
    tertiary_button_action: FeatureDiscoveryActionSchema.optional(),
    layout_mode: z.string().optional(),
  })
  .transform(({ layout_mode: _, ...config }) => camelcaseKeys(config));
export type FeatureDiscoveryPopupConfig = z.output<typeof FeatureDiscoveryPopupConfigSchema>;
export const FeatureDiscoveryPopupConfigJsonCodec = jsonCodec(FeatureDiscoveryPopupConfigSchema);

// Services

const HistoryAdsTestAdSchema = z
  .object({ markup: z.string().min(1), content_type: z.enum(['html', 'video']) })
  .transform((ad) => camelcaseKeys(ad));
export type HistoryAdsTestAd = z.output<typeof HistoryAdsTestAdSchema>;
export const HistoryAdsTestAdJsonCodec = jsonCodec(HistoryAdsTestAdSchema.nullable());

export const ThirdPartySdkUrlsJsonCodec = jsonCodec(
  z.looseObject({ sentry_url: z.url().optional(), amplitude_url: z.url().optional() }),
);
export type ThirdPartySdkUrls = z.output<typeof ThirdPartySdkUrlsJsonCodec>;

export const FeatureGatesJsonCodec = jsonCodec(z.record(z.string(), z.unknown()));
