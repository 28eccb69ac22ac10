import { momentTimestampMillis } from '../core/timestamps';
import { type CatchUpResolution, isInCatchUpWindow } from '../moments/catchUp/resolveCatchUpStack';
import type { HistoryEntry } from '../moments/store/historyEntry';
import type { HistoryStateV2 } from '../moments/store/historyState';

export type OpenCatchUp = Extract<CatchUpResolution, { shouldOpenCatchUp: true }>;

/**
 * What the cards show now, the oldest first: deleted photos leave, and late ones of the same time join. The newest
 * stays for as long as the history holds it, since that is the one for which the user came.
 */
export function getCatchUpLiveMoments(
  catchUp: OpenCatchUp,
  { moments, filteredAndSorted }: Pick<HistoryStateV2, 'moments' | 'filteredAndSorted'>,
): readonly HistoryEntry[] {
  const find = (uid: string | undefined) => moments[uid ?? ''] ?? [];
  if (catchUp.lastSeenMs === undefined) {
    return catchUp.moments.flatMap(({ canonical_uid }) => find(canonical_uid));
  }
  const newest = catchUp.moments.at(-1)?.canonical_uid;
  return filteredAndSorted
    .filter((uid) => uid !== newest)
    .flatMap(find)
    .filter((moment) => isInCatchUpWindow(moment, catchUp))
    .concat(find(newest))
    .sort((a, b) => momentTimestampMillis(a.date) - momentTimestampMillis(b.date));
}
