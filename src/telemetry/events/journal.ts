/*
 * Defines the events of the journal calendar and of the monthly rewind, all sent through the
 * listed delivery. Callers pass one object with camelCase fields, and each builder copies the
 * fields it wants into snake_case parameters. The rewind events describe where the rewind was
 * entered from, and three of the four do so through one shared builder.
 */
import { listed } from '../delivery';
import { event } from '../event';

export const logJournalCalendarDayOpened = event(
  'journal_calendar_day_opened',
  listed,
  (opened: {
    day: number;
    month: number;
    year: number;
    holiday?: string | null;
    withinStreak: boolean;
    daysFromCurrent: number;
  }) => ({
    day: opened.day,
    month: opened.month,
    year: opened.year,
    holiday: opened.holiday,
    within_streak: opened.withinStreak,
    days_from_current: opened.daysFromCurrent,
  }),
);
export const logJournalCalendarMonthLoaded = event(
  'journal_calendar_month_loaded',
  listed,
  (loaded: { month: number; year: number; monthsFromCurrent: number; windowCoverage: number | string }) => ({
    month: loaded.month,
    year: loaded.year,
    months_from_current: loaded.monthsFromCurrent,
    window_coverage: loaded.windowCoverage,
  }),
);
export const logJournalCalendarTappedPlus = event('journal_calendar_tapped_plus', listed);
export const logJournalMomentsLoaded = event(
  'journal_moments_loaded',
  listed,
  ({ momentsCount, source }: { momentsCount: number; source: 'window' | 'cache' | 'server' }) => ({
    moments_count: momentsCount,
    source,
  }),
);

// Monthly rewind
interface TimeTravel {
  location: string;
  campaign?: string | null;
}

/**
 * Derives notification from location, so the two can't disagree: the exact text 'notification'
 * gives true, and other text such as 'journal' gives false.
 */
const timeTravel = ({ location, campaign }: TimeTravel) => ({
  location,
  notification: location === 'notification',
  campaign,
});

export const logTappedTimeTravelEntry = event('tapped_time_travel_entry', listed, timeTravel);
/**
 * Copies momentsCount by name instead of spreading began, which would send the camelCase key as
 * well.
 */
export const logBeganTimeTravel = event(
  'began_time_travel',
  listed,
  (began: TimeTravel & { momentsCount: number; prefetched: boolean }) => ({
    ...timeTravel(began),
    moments_count: began.momentsCount,
    prefetched: began.prefetched,
  }),
);
/**
 * Builds its parameters without timeTravel, so a field added there doesn't reach this event, and
 * it has no notification key.
 */
export const logFinishedTimeTravel = event(
  'finished_time_travel',
  listed,
  ({ location, campaign, momentsCount }: TimeTravel & { momentsCount: number }) => ({
    location,
    campaign,
    moments_count: momentsCount,
    screen_recording: false,
  }),
);
export const logSharedTimeTravelVideo = event(
  'shared_time_travel_video',
  listed,
  (shared: TimeTravel & { destination: string; success: boolean }) => ({
    ...timeTravel(shared),
    destination: shared.destination,
    success: shared.success,
  }),
);
