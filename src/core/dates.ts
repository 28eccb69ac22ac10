import { DateTime } from 'luxon';

/** Invalid when the text is not ISO 8601. */
export const parseIsoDate = (text: string): DateTime => DateTime.fromISO(text);

/** The calendar day as one number: 3 May 2024 is 20240503. */
export const getGregorianYYYYMMDD = ({ year, month, day }: DateTime) => year * 10_000 + month * 100 + day;
