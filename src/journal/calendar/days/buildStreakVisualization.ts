import type { DateTime } from 'luxon';
import { getStreakDisplayCount, isDayCounted, type StreakRecord } from '../../../widget/streak';
import { toDayKey } from '../../store/dateKeys';

/** The place of a day in the streak. */
export interface StreakDayVisualization {
  dayClass: 'beginning' | 'middle' | 'end';
  /** Where on the ring's colours the day stands, from 0 to 1; with a second stop the ring shades from one to the other. */
  ringStops: readonly [number] | readonly [number, number];
  /** How long the streak is, on its last day only. */
  count?: number;
}

interface Input {
  streak: StreakRecord | null;
  now: DateTime;
  /** A streak that isn't longer stays invisible. */
  minimumVisualizationCount: number;
}

/** The days of the current streak by their keys. Their rings shade from week to week. */
export function buildStreakVisualization({ streak, now, minimumVisualizationCount }: Input) {
  const days = new Map<string, StreakDayVisualization>();
  const count = getStreakDisplayCount(streak, now);
  if (count <= minimumVisualizationCount) return days;
  const lastDay = isDayCounted(streak, now) ? now : now.minus({ days: 1 });
  const rows = divideIntoRows(
    Array.from({ length: count }, (_, index) => lastDay.minus({ days: count - 1 - index })),
  );
  rows.forEach((row, index) => {
    const ringStops = getRingStops(index, rows.length);
    for (const day of row) days.set(toDayKey(day), { dayClass: 'middle', ringStops });
  });
  days.set(toDayKey(lastDay), { dayClass: 'end', ringStops: [0], count });
  days.set(toDayKey(lastDay.minus({ days: count - 1 })), { dayClass: 'beginning', ringStops: [0] });
  return days;
}

/** As the calendar breaks them: before each Sunday and each new month. */
function divideIntoRows(days: DateTime[]): DateTime[][] {
  const rows: DateTime[][] = [];
  for (const day of days) {
    const row = rows.at(-1);
    if (row && day.weekday !== 7 && day.day !== 1) row.push(day);
    else rows.push([day]);
  }
  return rows;
}

/** The first and the last row have the full colour; between them it steps evenly away and back. */
function getRingStops(row: number, count: number): StreakDayVisualization['ringStops'] {
  return row === 0 || row === count - 1 ? [0] : [(row - 1) / (count - 2), row / (count - 2)];
}
