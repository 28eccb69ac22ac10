import { skipToken, useQuery } from '@tanstack/react-query';
import { useFeatureGates } from '../../core/featureGates';
import { serverFunction } from '../../core/serverFunction';
import {
  DeserializedFirestoreTimestampSchema,
  SerializedFirestoreTimestampSchema,
} from '../../core/timestamps';
import type { Timestamp } from '../../native/documents';
import * as contract from '../contract';

const getMomentViews = serverFunction('getMomentViews', contract.getMomentViews);

/** Somebody who has seen a moment, and when. */
export interface MomentView {
  userId: string;
  timestamp: Timestamp;
}

const noViews: MomentView[] = [];

interface Input {
  momentId: string | null | undefined;
  isEnabled?: boolean;
  /** Only then the server is asked, again and again. */
  isInView?: boolean;
}

/** Who has seen a moment of the user's own, the latest first. */
export function useMomentViews({ momentId, isEnabled = true, isInView = false }: Input) {
  const isFeatureOn = useFeatureGates().isFeatureEnabled('brivet_views');
  const { data: views = noViews } = useQuery({
    queryKey: ['moment', momentId, 'views'],
    queryFn: momentId
      ? async ({ client, queryKey }) => {
          const known = client.getQueryData<MomentView[]>(queryKey) ?? [];
          return [...(await fetchViewsSince(momentId, known[0])), ...known];
        }
      : skipToken,
    enabled: isEnabled && isFeatureOn,
    subscribed: isInView,
    refetchInterval: 10_000,
    staleTime: 8000,
    gcTime: 300_000,
    refetchOnWindowFocus: false,
  });
  return { views };
}

/** By the server's clock: one that runs behind the phone's would leave views out for good. */
async function fetchViewsSince(moment_uid: string, last: MomentView | undefined): Promise<MomentView[]> {
  const end_before = last && SerializedFirestoreTimestampSchema.parse(last.timestamp);
  const { moment_views } = await getMomentViews({ moment_uid, end_before });
  return moment_views.map(({ user, viewed_at }) => ({
    userId: user,
    timestamp: DeserializedFirestoreTimestampSchema.parse(viewed_at),
  }));
}
