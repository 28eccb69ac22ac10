import { DateTime, Info } from 'luxon';
import { currentLanguage } from '../../i18n/t';
import type { BirthdayMonthDay } from './birthdayMonthDay';

export const getMonthNames = () => Info.months('long', { locale: currentLanguage() });

const ENGLISH_ENDINGS = ['th', 'st', 'nd', 'rd'];

/** "1st" in English; other languages write the day of a date as a plain number. */
export function formatDayOrdinal(day: number): string {
  if (currentLanguage() !== 'en') return String(day);
  const isTeen = day > 10 && day < 20;
  return day + ((!isTeen && ENGLISH_ENDINGS[day % 10]) || 'th');
}

/** "December 25" */
export const formatBirthdayDisplay = ({ monthIndex, day }: BirthdayMonthDay) =>
  // In a leap year every birthday has its day.
  DateTime.local(2000, monthIndex + 1, day, { locale: currentLanguage() }).toLocaleString({
    month: 'long',
    day: 'numeric',
  });
