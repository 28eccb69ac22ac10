/*
 * Describes the JSON settings that the server may send and turns their text into typed values. A
 * schema gives the shape, and `jsonCodec` wraps it for readers such as `remoteJson`. How strict
 * each one is decides what a bad member costs: `catch` replaces that member, while without it the
 * whole value fails and the reader falls back.
 */
import camelcaseKeys from 'camelcase-keys';
import { z } from 'zod';
import { isInviteLinkPlatform } from '../inviteLinkPlatform';
import { jsonCodec } from '../jsonCodec';
import { LocalizedStringSchema } from '../localizedString';

// Friends

export const SUPPORTED_API_VERSIONS = ['v1'] as const;
/**
 * `FofConfigSchema` reads an unknown version as 'v1', so a new version has to be added to the list
 * before it has any effect.
 */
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
/**
 * The text `null` is valid and gives null, for which `remoteJson` takes its fallback without
 * logging.
 */
export const FofConfigJsonCodec = jsonCodec(FofConfigSchema.nullable());

// Invites

export const InviteLinkPlatformsJsonCodec = jsonCodec(
  z.array(z.unknown()).transform((platforms) => platforms.filter(isInviteLinkPlatform)),
);

/**
 * Both members are required. Readers get `profileEnabled` and `scanningEnabled`, while the
 * server's text keeps the underscores.
 */
export const QrCodeConfigJsonCodec = jsonCodec(
  z
    .object({ profile_enabled: z.boolean(), scanning_enabled: z.boolean() })
    .transform((config) => camelcaseKeys(config)),
);
export type QrCodeConfig = z.output<typeof QrCodeConfigJsonCodec>;

// Streaks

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
/**
 * Parsing an empty object works because each member catches its own absence. The result has
 * `enabled` true, `minimumDisplayCount` 0 and `calendarMinimumStreakVisualizationCount` 1.
 */
export const getDefaultStreakConfig = () => StreakConfigSchema.parse({});
/**
 * The outer `catch` is for JSON that is no object, such as a list; a single bad member is already
 * replaced inside. It gives the renamed form, as it comes after the transform.
 */
export const StreakConfigJsonCodec = jsonCodec(StreakConfigSchema.catch(getDefaultStreakConfig));

// Account, reminders and prompts

export const BirthdayFeatureConfigSchema = z.object({
  profile_menu: z.boolean(),
  /** Seconds between two prompts; none or 0 for no prompt. */
  prompt_interval: z.number().nullable(),
  show_frame: z.boolean(),
});
export type BirthdayFeatureConfig = z.output<typeof BirthdayFeatureConfigSchema>;
export const BirthdayFeatureConfigJsonCodec = jsonCodec(BirthdayFeatureConfigSchema.nullable());

/**
 * Loose, so members not named here are kept rather than dropped.
 */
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
/**
 * One item without a numeric `day` fails the whole configuration, not just that item.
 */
export const DailyReminderConfigJsonCodec = jsonCodec(DailyReminderConfigSchema.nullable());

// Services

const HistoryAdsTestAdSchema = z
  .object({ markup: z.string().min(1), content_type: z.enum(['html', 'video']) })
  .transform((ad) => camelcaseKeys(ad));
export type HistoryAdsTestAd = z.output<typeof HistoryAdsTestAdSchema>;
/**
 * Empty `markup` or another content type fails; null stands for no test ad.
 */
export const HistoryAdsTestAdJsonCodec = jsonCodec(HistoryAdsTestAdSchema.nullable());

/**
 * Either address may be missing, but one that is present and malformed fails both.
 */
export const ThirdPartySdkUrlsJsonCodec = jsonCodec(
  z.looseObject({ sentry_url: z.url().optional(), amplitude_url: z.url().optional() }),
);
export type ThirdPartySdkUrls = z.output<typeof ThirdPartySdkUrlsJsonCodec>;

/**
 * Values stay unchecked, so a gate with an unexpected value doesn't spoil the others; whoever
 * reads a gate has to compare it, for example with 'enabled'.
 */
export const FeatureGatesJsonCodec = jsonCodec(z.record(z.string(), z.unknown()));
