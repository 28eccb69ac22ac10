import { DateTime, type DateTimeFormatOptions } from 'luxon';
import { t } from './t';

interface Span {
  now: DateTime;
  then: DateTime;
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const atLeastOne = (count: number, one: string, many: string) => (count > 1 ? `${count} ${many}` : one);

/** How long ago, in English whatever the device's language: "5m", "3d", "2 months". */
export function shortDateString(then: DateTime): string {
  if (!then.isValid) return '';
  const age = Date.now() - then.toMillis();
  const minutes = Math.floor(age / MINUTE);
  const hours = Math.floor(age / HOUR);
  const days = Math.floor(age / DAY);
  if (age < 45 * SECOND) return 'a few seconds';
  if (age < 90 * SECOND) return '1m';
  if (minutes < 45) return `${minutes}m`;
  if (minutes < 90) return '1h';
  if (hours < 22) return `${hours}h`;
  if (hours < 36) return '1d';
  if (days < 26) return `${days}d`;
  if (days < 320) return atLeastOne(Math.floor(days / 30), 'a month', 'months');
  return atLeastOne(Math.floor(days / 365), 'a year', 'years');
}

/** In Korean the year comes first, and each part has a word of its own. */
const formatInOrder = (date: DateTime, pattern: string, parts: DateTimeFormatOptions) =>
  date.locale?.startsWith('ko') ? date.toLocaleString(parts) : date.toFormat(pattern);

/** "May 03, 2024" */
export const longDateString = (then: DateTime): string =>
  formatInOrder(then, 'LLL dd, yyyy', { year: 'numeric', month: 'short', day: '2-digit' });

/** "May 2024" */
export const monthAndYearString = (month: DateTime): string =>
  formatInOrder(month, 'LLLL yyyy', { year: 'numeric', month: 'long' });

/** In the phone's own way, but with the years of `monthAndYearString`: Thai phones count theirs from another one. */
export const gregorianDateString = (then: DateTime, format = DateTime.DATE_MED): string =>
  then.reconfigure({ outputCalendar: 'gregory' }).toLocaleString(format);

/** For lists sorted by age: the age within a week, then the date. */
export function createdAtString(then: DateTime, now: DateTime): string {
  if (then > now.minus({ minutes: 1 })) return t('just_now');
  return then < now.minus({ weeks: 1 }) ? longDateString(then) : shortDateString(then);
}

/** The day, as heads of sections show it. */
export function absoluteDateString({ now, then }: Span): string {
  if (!now.isValid || !then.isValid) return '';
  if (then.hasSame(now, 'day')) return t('today');
  if (then.hasSame(now.minus({ days: 1 }), 'day')) return t('yesterday');
  return gregorianDateString(then);
}

/** When something was said: "Today, 3:05 PM", "Dec 19, 3:05 PM". */
export function dayAndTimeString({ now, then }: Span): string {
  const time = then.toLocaleString(DateTime.TIME_SIMPLE);
  if (then.hasSame(now, 'day')) return `${t('today')}, ${time}`;
  if (then.hasSame(now.minus({ days: 1 }), 'day')) return `${t('yesterday')}, ${time}`;
  return then.toLocaleString({ month: 'short', day: 'numeric', hour: 'numeric', minute: 'numeric' });
}

/** How long ago in the user's language: "5m", "3d", "2w", then the date. */
export function getShortDateString({ now, then }: Span): string {
  if (!now.isValid || !then.isValid) return '';
  const age = now.toMillis() - then.toMillis();
  if (age < MINUTE) return t('just_now');
  if (age < HOUR) return `${Math.floor(age / MINUTE)}m`;
  if (age < DAY) return `${Math.floor(age / HOUR)}h`;
  if (age < 7 * DAY) return `${Math.floor(age / DAY)}d`;
  if (age < 28 * DAY) return `${Math.floor(age / (7 * DAY))}w`;
  if (age < 360 * DAY) return then.toLocaleString({ month: 'short', day: 'numeric' });
  return longDateString(then);
}
