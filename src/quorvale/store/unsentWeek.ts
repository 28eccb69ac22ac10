import { z } from 'zod';
import { readRecord } from '../../core/records';
import { cache } from '../../core/stores/cache';
import type { LibraryPhoto } from '../../native/deviceTypes';
import { isSameWeek, type PickingWeek } from './pickingWeek';

type Week = Pick<PickingWeek, 'isoWeek' | 'isoYear'>;

const UnsentWeekSchema = z.object({
  isoWeek: z.number(),
  isoYear: z.number(),
  photos: z.array(z.object({ uri: z.string(), width: z.number(), height: z.number(), takenAt: z.number() })),
});

/** The photos that were being shared when the app was closed. */
export function readUnsentWeek(uid: string, week: Week): LibraryPhoto[] {
  const stored = cache.getUnsentQuorvale(uid);
  const unsent = stored && readRecord(UnsentWeekSchema, stored, 'an unsent week');
  return unsent && isSameWeek(unsent, week) ? unsent.photos : [];
}

export const keepUnsentWeek = (
  uid: string,
  { isoWeek, isoYear }: Week,
  photos: readonly LibraryPhoto[],
): void => cache.setUnsentQuorvale(uid, { isoWeek, isoYear, photos });

export const forgetUnsentWeek = (uid: string): void => cache.removeUnsentQuorvale(uid);
