import { DateTime } from 'luxon';
import { momentTimestampMillis } from '../../core/timestamps';
import { currentLanguage } from '../../i18n/t';
import type { HistoryEntry } from '../../moments/store/historyEntry';

const ORDINALS = { one: 'st', two: 'nd', few: 'rd', other: 'th' } as const;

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

const getOrdinal = (day: number) =>
  ORDINALS[new Intl.PluralRules('en', { type: 'ordinal' }).select(day) as keyof typeof ORDINALS];
