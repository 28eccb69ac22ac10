import { queryOptions } from '@tanstack/react-query';
import { cache } from '../../core/stores/cache';
import { fetchRewindMoments } from './fetchRewindMoments';
import { MIN_MOMENTS_COUNT, type RewindMoment } from './pickRewindMoments';
import type { RewindEvent } from './rewindRecords';

/** The moments of a film. The same event always has the same ones, once there are enough for it. */
export const rewindMomentsOptions = (event: RewindEvent | null, authUserId: string | null) =>
  queryOptions({
    queryKey: ['rewindMoments', authUserId, event],
    enabled: event !== null && authUserId !== null,
    staleTime: 'static',
    // Who had too few photos may have taken more by the next look.
    gcTime: 0,
    // Without a network the phone's own copy may do.
    networkMode: 'always',
    initialData: () => (event && cache.getRewindMomentPicks<RewindMoment>(event.uid)) ?? undefined,
    async queryFn() {
      if (!event || !authUserId) throw new Error('A rewind needs an event and its viewer.');
      const picks = await fetchRewindMoments(event, authUserId);
      if (picks.length >= MIN_MOMENTS_COUNT) {
        cache.setRewindMomentPicks(event.uid, picks);
        cache.sweepRewindMomentPicks(event.uid);
      }
      return picks;
    },
  });
