import { DateTime } from 'luxon';
import { currentLanguage } from '../../i18n/t';

/** What stands on a picture of the film: "WED. JANUARY 5". */
export function formatRewindDate(millis: number): string {
  const date = DateTime.fromMillis(millis).setLocale(currentLanguage());
  const weekday = date.toFormat('ccc').toLocaleUpperCase(currentLanguage());
  const month = date.toFormat('LLLL').toLocaleUpperCase(currentLanguage());
  return `${weekday}${weekday.endsWith('.') ? '' : '.'} ${month} ${date.day}`;
}
