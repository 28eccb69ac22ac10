import type { DateTime } from 'luxon';

/** The ISO week whose photos people share. The two times bound it, in milliseconds since 1970. */
export interface PickingWeek {
  isoYear: number;
  isoWeek: number;
  pickingStart: number;
  pickingEnd: number;
}

/** A week is shared from its Sunday until the Saturday after it, by the phone's own calendar. */
export function getPickingWeek(localDateTime: DateTime): PickingWeek {
  const sunday = getMostRecentSunday(localDateTime);
  return {
    isoYear: sunday.weekYear,
    isoWeek: sunday.weekNumber,
    pickingStart: sunday.startOf('week').toMillis(),
    pickingEnd: sunday.endOf('week').toMillis(),
  };
}

const getMostRecentSunday = (day: DateTime) =>
  day.weekday === 7 ? day : day.minus({ weeks: 1 }).set({ weekday: 7 });

export const isSameWeek = (one: Week, other: Week) =>
  one.isoWeek === other.isoWeek && one.isoYear === other.isoYear;

type Week = Pick<PickingWeek, 'isoWeek' | 'isoYear'>;

/** The week as analytics know it: "2025_07". */
export const getQuorvaleKey = ({ isoWeek, isoYear }: Week) =>
  `${isoYear}_${String(isoWeek).padStart(2, '0')}`;
