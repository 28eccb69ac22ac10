/** A birthday without a year. */
export interface BirthdayMonthDay {
  /** 0 is January. */
  monthIndex: number;
  day: number;
}

/** The server keeps 25 December as 1225. Whatever else stands there is no birthday. */
export function decodeMddToBirthday(encoded: unknown): BirthdayMonthDay | null {
  const mdd = Number(encoded);
  const monthIndex = Math.floor(mdd / 100) - 1;
  const day = mdd % 100;
  const isDate = monthIndex >= 0 && monthIndex < 12 && day >= 1 && day <= 31;
  return isDate ? { monthIndex, day } : null;
}
