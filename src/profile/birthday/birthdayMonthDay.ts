/** A birthday without a year. */
export interface BirthdayMonthDay {
  /** 0 is January. */
  monthIndex: number;
  day: number;
}

/** People are born on February 29 as well. */
const DAYS = [31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

export const getDaysInMonth = (monthIndex: number) => DAYS[monthIndex] ?? 0;

/** The server keeps 25 December as 1225. */
export const encodeBirthdayToMdd = ({ monthIndex, day }: BirthdayMonthDay) => (monthIndex + 1) * 100 + day;

/** Whatever else stands there is no birthday. */
export function decodeMddToBirthday(encoded: unknown): BirthdayMonthDay | null {
  const mdd = Number(encoded);
  const monthIndex = Math.floor(mdd / 100) - 1;
  const day = mdd % 100;
  return day >= 1 && day <= getDaysInMonth(monthIndex) ? { monthIndex, day } : null;
}
