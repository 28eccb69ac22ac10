import { DateTime } from 'luxon';
import { momentTimestampMillis } from '../../core/timestamps';
import { currentLanguage } from '../../i18n/t';
import type { HistoryEntry } from '../../moments/store/historyEntry';

/** When a photo was sent, as the three lines around it say it. */
export function formatMomentDate({ date }: Pick<HistoryEntry, 'date'>) {
  const time = DateTime.fromMillis(momentTimestampMillis(date));
  const language = currentLanguage();
  return {
    year: String(time.year),
    day:
      language === 'en'
        ? `${time.setLocale('en').toFormat('LLLL d')}${getOrdinal(time.day)}`
        : time.setLocale(language).toLocaleString({ month: 'long', day: 'numeric' }),
    time: time.toLocaleString(DateTime.TIME_SIMPLE),
  };
}

// The phone's engine has no `Intl.PluralRules`.
const getOrdinal = (day: number) =>
  (day > 10 && day < 20 ? 'th' : ['th', 'st', 'nd', 'rd'][day % 10]) ?? 'th';
