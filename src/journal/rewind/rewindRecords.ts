/*
 * Reads a single event or a monthly schedule from JSON into typed objects. The schemas check the
 * snake_case fields, fill in defaults and then rename to camelCase; both records share one
 * playback config. The codecs also accept JSON `null`, for when there is no such record.
 */
import camelcaseKeys from 'camelcase-keys';
import { DateTime } from 'luxon';
import { z } from 'zod';
import { jsonCodec } from '../../core/jsonCodec';

/**
 * Also the fallback of `renderEventId` when another template gives an unusable id. It must itself
 * render to lowercase letters, digits, `_` and `-` only, or that function would call itself
 * without end.
 */
export const DEFAULT_REWIND_EVENT_ID_TEMPLATE = 'rewind_monthly_#month#_#year#';

/**
 * Text without an offset is read in Luxon's default zone, normally the phone's own.
 */
const DateSchema = z.union([z.string(), z.number()]).transform((value, context) => {
  const date = typeof value === 'number' ? DateTime.fromMillis(value) : DateTime.fromISO(value);
  if (date.isValid) return date;
  context.addIssue(`Expected an ISO 8601 date or milliseconds, got "${value}"`);
  // Only satisfies the types; the issue added above is what makes the parse fail.
  return z.NEVER;
});

/**
 * `countdown` and `tiktok_watermark` are taken out first because their new names are not what
 * `camelcaseKeys` would make of them.
 */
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

/**
 * The month must be written exactly as `yyyy-MM`, since the schedule compares it as text: `2025-1`
 * would never equal `2025-01`. `camelcaseKeys` renames only the top level here, and the nested
 * playback config has already been renamed by its own schema.
 */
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
/**
 * The type after renaming, which events built from a schedule have to match too.
 */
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
/**
 * `{}` is a complete schedule, whereas `null` is none. `prefault` sends a missing playback config
 * through its schema, so the inner defaults and new names apply; `default` would skip them.
 */
export const RewindScheduleJsonCodec = jsonCodec(RewindScheduleSchema.nullable());
