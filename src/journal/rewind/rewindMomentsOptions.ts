import { queryOptions } from '@tanstack/react-query';
import { cache } from '../../core/stores/cache';
import { fetchRewindMoments } from './fetchRewindMoments';
import { type IsShown, MIN_MOMENTS_COUNT, type RewindMoment } from './pickRewindMoments';
import type { RewindEvent } from './rewindRecords';

/**
 * The moments of a film. The same event always has the same ones, without those that the history no longer shows, once
 * its time is over and all of its moments were there to choose from. `isShown` is absent until the history can tell.
 */
export const rewindMomentsOptions = (
  event: RewindEvent | null,
  authUserId: string | null,
  isShown: IsShown | undefined,
) =>
  queryOptions({
    queryKey: ['rewindMoments', authUserId, event],
    enabled: event !== null && authUserId !== null && isShown !== undefined,
    staleTime: 'static',
    // Who had too few photos may have taken more by the next look.
    gcTime: 0,
    // Without a network the phone's own copy may do.
    networkMode: 'always',
    async queryFn() {
      if (!event || !authUserId || !isShown) throw new Error('A rewind needs an event and its viewer.');
      const kept = cache.getRewindMomentPicks<RewindMoment>(event.uid) ?? [];
      const left = kept.filter(({ canonical_uid, senderUid, groupId }) =>
        isShown({ canonical_uid, user: senderUid, group_id: groupId }),
      );
      if (left.length >= MIN_MOMENTS_COUNT) return left;
      const { absoluteEndDate } = event.playbackConfig;
      const isOver = !absoluteEndDate || absoluteEndDate.toMillis() <= Date.now();
      const { picks, isWhole } = await fetchRewindMoments(event, authUserId, isShown);
      if (isOver && isWhole && picks.length >= MIN_MOMENTS_COUNT) {
        cache.setRewindMomentPicks(event.uid, picks);
        cache.sweepRewindMomentPicks(event.uid);
      }
      return picks;
    },
  });
