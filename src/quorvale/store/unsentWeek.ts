/*
 * Keeps the photos of one week that a user has yet to send, in a list of their own for each user
 * id. Reading asks for a week and gives an empty array unless the kept entry is of that same week.
 */
import { z } from 'zod';
import { createUnsentList } from '../../core/stores/unsentList';
import type { LibraryPhoto } from '../../native/deviceTypes';
import { isSameWeek, type PickingWeek } from './pickingWeek';

type Week = Pick<PickingWeek, 'isoWeek' | 'isoYear'>;

const UnsentWeekSchema = z.object({
  isoWeek: z.number(),
  isoYear: z.number(),
  photos: z.array(z.object({ uri: z.string(), width: z.number(), height: z.number(), takenAt: z.number() })),
});

/** Of each user at most one. */
const unsentWeeks = createUnsentList('weeks', UnsentWeekSchema);

/** The photos that were being shared when the app was closed. */
export const readUnsentWeek = (uid: string, week: Week): LibraryPhoto[] =>
  unsentWeeks.read(uid).find((unsent) => isSameWeek(unsent, week))?.photos ?? [];

/**
 * Returns a fresh list of one entry without looking at the old one, so keeping week 6 drops
 * whatever was kept for week 5.
 */
export const keepUnsentWeek = (
  uid: string,
  { isoWeek, isoYear }: Week,
  photos: readonly LibraryPhoto[],
): void => unsentWeeks.change(uid, () => [{ isoWeek, isoYear, photos: [...photos] }]);

/**
 * Takes no week: the user's list is emptied whichever week it holds.
 */
export const forgetUnsentWeek = (uid: string): void => unsentWeeks.change(uid, () => []);
