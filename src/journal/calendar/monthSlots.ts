import type { YearMonth } from '../store/dateKeys';

/** How many days of the first week belong to the month before. Weeks begin on Sunday in every language. */
export const countEmptySlots = ({ year, month }: YearMonth) => new Date(year, month - 1, 1).getDay();

export const countDays = ({ year, month }: YearMonth) => new Date(year, month, 0).getDate();
