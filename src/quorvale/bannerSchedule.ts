import { DateTime } from 'luxon';
import { z } from 'zod';

const WEEKDAYS = ['sunday', 'monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday'] as const;
const WeekdaySchema = z.enum(WEEKDAYS);
const TimeSchema = z.object({ hour: z.int().min(0).max(23), minute: z.int().min(0).max(59) });

/** A window that comes back every week, as from Friday evening to Sunday evening. */
const RecurringScheduleSchema = z.object({
  start_day: WeekdaySchema,
  start_time: TimeSchema,
  end_day: WeekdaySchema,
  end_time: TimeSchema,
  /** The name of a time zone, or "current" for the phone's own. */
  time_zone: z.string(),
});
type RecurringSchedule = z.output<typeof RecurringScheduleSchema>;

export const QuorvaleBannerConfigSchema = z.object({
  display_mode: z.enum(['off', 'active', 'always']),
  recurring_schedule: RecurringScheduleSchema.nullish(),
  profile_always: z.boolean(),
});
export type QuorvaleBannerConfig = z.output<typeof QuorvaleBannerConfigSchema>;

function isRecurringScheduleActive(now: DateTime, schedule: RecurringSchedule): boolean {
  const local = schedule.time_zone === 'current' ? now : now.setZone(schedule.time_zone);
  if (!local.isValid) return false;
  const at = (time: RecurringSchedule['start_time']) => local.set({ ...time, second: 0, millisecond: 0 });
  const hasStarted = local >= at(schedule.start_time);
  const hasNotEnded = local <= at(schedule.end_time);

  const today = local.weekday % 7;
  const start = WEEKDAYS.indexOf(schedule.start_day);
  const end = WEEKDAYS.indexOf(schedule.end_day);
  if (start === end) return today === start && hasStarted && hasNotEnded;
  if (today === start) return hasStarted;
  if (today === end) return hasNotEnded;
  // A window from a later to an earlier day runs on past Saturday.
  return start < end ? start < today && today < end : start < today || today < end;
}

/** Whether the home screen invites people to add their post of the week. */
export function androidQuorvaleBannerHomeEnabledNow(
  config: QuorvaleBannerConfig | null | undefined,
  now: DateTime = DateTime.now(),
): boolean {
  if (config?.display_mode !== 'active') return config?.display_mode === 'always';
  return config.recurring_schedule ? isRecurringScheduleActive(now, config.recurring_schedule) : false;
}

/** The same for the account page, which may always lead there. */
export const androidQuorvaleBannerProfileEnabledNow = (config: QuorvaleBannerConfig) =>
  config.profile_always || androidQuorvaleBannerHomeEnabledNow(config);
