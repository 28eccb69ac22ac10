import { DateTime } from 'luxon';
import { getGregorianYYYYMMDD } from '../core/dates';
import { logger } from '../core/logger';
import { getStreakConfig } from '../core/remoteConfig/structuredValues';
import { sharedStorage } from '../native/sharedStorage';
import { setStreakUserProperties } from '../telemetry/userProperties';
import { WIDGET_SHARED_STORAGE_KEYS } from './widgetBridge';

/** On how many days in a row the user has posted, as the server counts them. */
export interface StreakRecord {
  count: number;
  /** The day of the last post that counted: 3 May 2024 is 20240503. */
  last_updated_yyyymmdd: number;
}

const listeners = new Set<() => void>();

export function onStreakUpdated(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function emitStreakUpdated() {
  for (const listener of listeners) listener();
}

/** The streak as the widget shows it, or null. */
export async function getStreak(): Promise<StreakRecord | null> {
  try {
    return JSON.parse(await sharedStorage.get(WIDGET_SHARED_STORAGE_KEYS.STREAK, 'null'));
  } catch (cause) {
    logger.error(new Error('Invalid JSON in streak', { cause }));
    return null;
  }
}

/**
 * Asks the server to count today, unless it already has. A photo sent yesterday, whose upload took until after
 * midnight, counts for yesterday unless that is known to count already. A new phone hasn't heard of the streak that
 * would end without it.
 */
export async function getStreakUploadPayload(
  sentAt: DateTime,
): Promise<{ update_streak_for_yyyymmdd: number } | null> {
  if (!getStreakConfig().enableStreakRecord) return null;
  const streak = await getStreak();
  const now = DateTime.now();
  if (isDayCounted(streak, now)) return null;
  const yesterday = now.minus({ days: 1 });
  const isForYesterday = sentAt.hasSame(yesterday, 'day') && !isDayCounted(streak, yesterday);
  return { update_streak_for_yyyymmdd: getGregorianYYYYMMDD(isForYesterday ? yesterday : now) };
}

export function updateStreakData({ count, last_updated_yyyymmdd }: StreakRecord) {
  const text = JSON.stringify({ count, last_updated_yyyymmdd });
  sharedStorage.set(WIDGET_SHARED_STORAGE_KEYS.STREAK, text).catch(logger.error);
  setStreakUserProperties({ count, last_updated_yyyymmdd });
  emitStreakUpdated();
}

/** The day after will do, too: whoever flies east over the date line has the same day twice. */
export function isDayCounted(streak: StreakRecord | null, day: DateTime): boolean {
  const days = [day, day.plus({ days: 1 })].map(getGregorianYYYYMMDD);
  return streak !== null && days.includes(streak.last_updated_yyyymmdd);
}

/**
 * Whether another phone has carried the streak on since: a phone hears of it only in the answers to its own photos.
 * `lastPostAt` is when the server got the user's newest photo, from whichever phone.
 */
export function isStreakOutdated(streak: StreakRecord | null, lastPostAt: number, now: DateTime): boolean {
  const yesterday = now.minus({ days: 1 }).startOf('day');
  const lastCounted = streak?.last_updated_yyyymmdd ?? 0;
  return lastCounted < getGregorianYYYYMMDD(yesterday) && lastPostAt >= yesterday.toMillis();
}

/** What people see of their streak on a day: nothing once a day has passed without a post. */
export function getStreakDisplayCount(streak: StreakRecord | null, day: DateTime): number {
  const isAlive = isDayCounted(streak, day) || isDayCounted(streak, day.minus({ days: 1 }));
  return streak && isAlive ? streak.count : 0;
}

/** The streak that a photo sent now brings: the post asks the server to count today. */
export function getStreakCaptionCount(streak: StreakRecord | null, now: DateTime): number {
  return getStreakDisplayCount(streak, now) + (isDayCounted(streak, now) ? 0 : 1);
}
