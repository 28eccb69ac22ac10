/*
 * Turns the server's reminder settings into a dated list and hands it to the phone's reminder
 * module as JSON. Scheduling first checks that the user and the server want reminders, then
 * reports a missing permission, then builds and sends the list. A successful scheduling is
 * recorded for the user, and the startup path reads that record so as not to schedule a second
 * time.
 */
import { DateTime } from 'luxon';
import { hasLoggedNotificationStatusAnalyticsEvent } from '../core/legacyStore';
import { logger } from '../core/logger';
import type { DailyReminderConfig, DailyReminderItem, StreakConfig } from '../core/remoteConfig/schemas';
import { userPreferences } from '../core/stores/userPreferences';
import { removeAllReminders, scheduleReminders } from '../native/dailyReminderModule';
import { getPermission } from '../native/messaging';
import type { CurrentUserProfile } from './currentUserProfile';
import { logNotificationPermissionStatusIfNeeded } from './pushToken';

interface Streak {
  count: number;
}

interface Schedule {
  currentUser: CurrentUserProfile;
  /** Null removes all reminders. */
  config: DailyReminderConfig | null;
  streak?: { value: Streak | null; config: StreakConfig };
}

/**
 * An absent preference counts as on; only an explicit false switches the reminders off.
 */
export const wantsDailyReminders = (user: CurrentUserProfile) =>
  user.notification_preferences?.daily_reminder ?? true;

/**
 * Both ends of each range count, so day 365 and hour 23 pass while hour 24 drops the item. An
 * absent hour is valid and is drawn later.
 */
export const isValidItem = ({ day, hour }: DailyReminderItem) =>
  day >= 0 && day <= 365 && (hour === undefined || (hour >= 0 && hour <= 23));

const randomBelow = (limit: number) => Math.floor(Math.random() * limit);

/** A moment on the item's day. Without an hour it falls between 10:00 and 21:31. */
export function computeFireTime({ day, hour }: DailyReminderItem, now: number, isDebug = false): number {
  // While testing, days shrink to minutes and the item's hour is ignored: day 2 fires 135 seconds
  // from now.
  if (isDebug) return now + 15_000 + day * 60_000;
  // The days are added on the local calendar before the clock time is set, so a change to or from
  // summer time in between doesn't shift the hour. The minute is drawn from 0 to 30, also when the
  // hour is given.
  return DateTime.fromMillis(now)
    .plus({ days: day })
    .set({ hour: hour ?? 10 + randomBelow(12), minute: randomBelow(31), second: randomBelow(60) })
    .toMillis();
}

export const shouldUseStreakBody = (streak: Streak | null, config: StreakConfig) =>
  streak !== null && config.enabled && streak.count > config.minimumDisplayCount;

/** The list that the phone's reminder module takes. */
export function buildReminders({ currentUser, config, streak }: Schedule, now: number) {
  // Worked out once, since the same streak goes into every reminder of the list. Null stands for a
  // streak that is not to be told.
  const streakCount =
    streak && shouldUseStreakBody(streak.value, streak.config) ? (streak.value?.count ?? null) : null;
  // The index is taken after filtering, so keys run without gaps and stay distinct even when two
  // items share a day.
  return (config?.items ?? []).filter(isValidItem).map((item, index) => ({
    notification_key: [currentUser.uid, item.day, index].join('|'),
    fire_time_millis: computeFireTime(item, now, config?.debug_mode),
    day: item.day,
    streak_count: streakCount,
    title_string: item.title_string ?? null,
    body_string: item.body_string ?? null,
    body_string_plural: item.body_string_plural ?? null,
    streak_body_string: item.streak_body_string ?? null,
  }));
}

/** Missing permission is reported, and the reminders are scheduled all the same. */
async function reportMissingPermission(uid: string) {
  // Nothing thrown here reaches the caller, because a failed check must not prevent the scheduling
  // that follows.
  try {
    const permission = await getPermission();
    if (permission === 'authorized' || permission === 'provisional') return;
    const alreadyLogged = await hasLoggedNotificationStatusAnalyticsEvent(uid);
    logNotificationPermissionStatusIfNeeded(false, alreadyLogged, uid);
  } catch (cause) {
    logger.error(new Error('Failed to check notification permission for daily reminder', { cause }));
  }
}

/** Replaces the reminders by new ones, or removes them when the user or the server wants none. */
export async function scheduleDailyReminders(schedule: Schedule): Promise<void> {
  const { currentUser, config } = schedule;
  // This runs before the permission check, so nothing is reported for somebody who wants no
  // reminders. A failed removal reaches the caller, unlike a failed scheduling, which is logged
  // below.
  if (!config || !wantsDailyReminders(currentUser)) return removeAllReminders();
  await reportMissingPermission(currentUser.uid);
  const reminders = buildReminders(schedule, Date.now());
  try {
    await scheduleReminders(JSON.stringify(reminders), config.is_time_sensitive === true);
    // Set only after the phone took the list. After a failure it stays unset, and the next startup
    // tries again.
    userPreferences.setHasScheduledInitialDailyReminder(currentUser.uid);
  } catch (cause) {
    logger.error(new Error('Failed to schedule daily reminders', { cause }));
  }
}

/** The first scheduling for a user on this phone; later ones follow the photos that they send. */
export async function scheduleOrRemoveRemindersOnStartup(
  currentUser: CurrentUserProfile,
  config: DailyReminderConfig | null,
): Promise<void> {
  const isDue =
    config?.schedule_initial_reminders_on_startup === true &&
    !userPreferences.getHasScheduledInitialDailyReminder(currentUser.uid);
  // Without a config this goes on to the removal. With one that isn't due, the reminders already
  // on the phone stay untouched.
  if (!config || isDue) await scheduleDailyReminders({ currentUser, config });
}
