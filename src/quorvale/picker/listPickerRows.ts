/*
 * Turns a flat list of photos into rows for a list, with a header for each day and up to three
 * photos per row.
 */
import { DateTime } from 'luxon';
import type { LibraryPhoto } from '../../native/deviceTypes';

const COLUMNS = 3;

export type PickerRow =
  | { type: 'header'; id: string; day: DateTime }
  | { type: 'photos'; id: string; photos: readonly LibraryPhoto[] };

const dateOf = ({ takenAt }: LibraryPhoto) => DateTime.fromMillis(takenAt).toISODate() ?? '';

/** The photos under the days on which they were taken, the last day first. */
export function listPickerRows(photos: readonly LibraryPhoto[]): PickerRow[] {
  // ISO dates sort by time even as text.
  const dates = [...new Set(photos.map(dateOf))].sort().reverse();
  return dates.flatMap((date): PickerRow[] => {
    const taken = photos.filter((photo) => dateOf(photo) === date);
    // Seven photos make three rows of 3, 3 and 1. The index keeps the ids within a day apart.
    const rows = Array.from({ length: Math.ceil(taken.length / COLUMNS) }, (_, index): PickerRow => {
      const start = index * COLUMNS;
      return { type: 'photos', id: `${date}-${index}`, photos: taken.slice(start, start + COLUMNS) };
    });
    return [{ type: 'header', id: date, day: DateTime.fromISO(date) }, ...rows];
  });
}
