/** The shapes in which days and months are written as keys. */
export const DateKeyFormat = {
  YEAR_MONTH_DAY: 'YYYY-MM-DD',
  YEAR_MONTH: 'YYYY-MM',
  MONTH_DAY: 'MM-DD',
} as const;
export type DateKeyFormat = (typeof DateKeyFormat)[keyof typeof DateKeyFormat];

/** `month` counts from 1. */
export interface YearMonth {
  year: number;
  month: number;
}

interface DateParts extends Partial<YearMonth> {
  day?: number;
}

const twoDigits = (part?: number) => (part === undefined ? '' : String(part).padStart(2, '0'));

/** The key of a date, such as "2025-03-05". */
export function generateDateKey({ date, keyFormat }: { date: DateParts; keyFormat: DateKeyFormat }): string {
  const [year, month, day] = [date.year ?? '', twoDigits(date.month), twoDigits(date.day)];
  if (keyFormat === DateKeyFormat.YEAR_MONTH_DAY) return `${year}-${month}-${day}`;
  return keyFormat === DateKeyFormat.YEAR_MONTH ? `${year}-${month}` : `${month}-${day}`;
}

export const toDayKey = (date: DateParts) =>
  generateDateKey({ date, keyFormat: DateKeyFormat.YEAR_MONTH_DAY });

export const toYearMonthKey = (date: YearMonth) =>
  generateDateKey({ date, keyFormat: DateKeyFormat.YEAR_MONTH });

/** In which order months come: each number is one more than that of the month before. */
export const toMonthNumber = ({ year, month }: YearMonth) => year * 12 + month - 1;
