import { momentTimestampMillis } from '../core/timestamps';
import { type CatchUpResolution, isInCatchUpWindow } from '../moments/catchUp/resolveCatchUpStack';
import type { HistoryEntry } from '../moments/store/historyEntry';
import type { HistoryStateV2 } from '../moments/store/historyState';
import type { ShownCheck } from '../moments/store/useShownCheck';

export type OpenCatchUp = Extract<CatchUpResolution, { shouldOpenCatchUp: true }>;

interface History extends Pick<HistoryStateV2, 'moments' | 'filteredAndSorted'> {
  /** Null while nobody can say what the history may show. */
  isShown: ShownCheck | null;
}

/**
 * What the cards show now, the oldest first: deleted photos leave, and late ones of the same time join. The newest,
 * for which the user came, may be ahead of the list: it stays until its sender or the photo is known to be gone.
 */
export function getCatchUpLiveMoments(
  catchUp: OpenCatchUp,
  { moments, filteredAndSorted, isShown }: History,
): readonly HistoryEntry[] {
  const find = (uid: string | undefined) => moments[uid ?? ''] ?? [];
  const isHere = (moment: HistoryEntry) => isShown === null || isShown(moment);
  if (catchUp.lastSeenMs === undefined) {
    return catchUp.moments.flatMap(({ canonical_uid }) => find(canonical_uid)).filter(isHere);
  }
  const newest = catchUp.moments.at(-1)?.canonical_uid;
  return filteredAndSorted
    .filter((uid) => uid !== newest)
    .flatMap(find)
    .filter((moment) => isInCatchUpWindow(moment, catchUp))
    .concat(find(newest))
    .filter(isHere)
    .sort((a, b) => momentTimestampMillis(a.date) - momentTimestampMillis(b.date));
}
