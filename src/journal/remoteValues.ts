/*
 * Declares the remotely configured values of the journal: how many months are cached, the rewind
 * event with its monthly schedule, and the holidays. Each JSON value goes through a codec before
 * callers see it.
 */
import { z } from 'zod';
import { jsonCodec } from '../core/jsonCodec';
import { none, remoteJson, remoteNumber } from '../core/remoteConfig/remoteValue';
import { RewindEventJsonCodec, RewindScheduleJsonCodec } from './rewind/rewindRecords';

export const androidJournalingCachedMonths = remoteNumber('android_journaling_cached_months');
export const androidWidgetRewindEvent = remoteJson('widget_rewind_event', RewindEventJsonCodec, none);

export const androidWidgetRewindMonthlySchedule = remoteJson(
  'widget_rewind_monthly_schedule',
  RewindScheduleJsonCodec,
  none,
);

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

/**
 * A malformed holiday becomes null and is then dropped, so one bad entry does not cost the others.
 * With three entries, the second without a name, the first and third remain.
 */
const JournalHolidaysJsonCodec = jsonCodec(
  z
    .array(JournalHolidaySchema.nullable().catch(null))
    .transform((holidays) => holidays.filter((holiday) => holiday !== null)),
);

export const getHolidays = remoteJson('journal_holidays', JournalHolidaysJsonCodec, () => [], {
  emptyIsFailure: true,
});
