import { useQuery } from '@tanstack/react-query';
import { z } from 'zod';
import { useFeatureGates } from '../../core/featureGates';
import { getMomentViews, safeParseFunctionResponse } from '../../core/serverFunctions';
import {
  DeserializedFirestoreTimestampSchema,
  SerializedFirestoreTimestampSchema,
} from '../../core/timestamps';

const MomentViewsSchema = z.object({
  moment_views: z
    .array(
      z
        .object({ user: z.string(), viewed_at: DeserializedFirestoreTimestampSchema })
        .transform(({ user, viewed_at }) => ({ userId: user, timestamp: viewed_at })),
    )
    .default([]),
});

/** Somebody who has seen a moment, and when. */
export type MomentView = z.output<typeof MomentViewsSchema>['moment_views'][number];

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
    async queryFn({ client, queryKey }) {
      const known = client.getQueryData<MomentView[]>(queryKey) ?? [];
      return [...(await fetchViewsSince(momentId, known[0])), ...known];
    },
    enabled: isEnabled && isFeatureOn && Boolean(momentId),
    subscribed: isInView,
    refetchInterval: 10_000,
    staleTime: 8000,
    gcTime: 300_000,
    refetchOnWindowFocus: false,
  });
  return { views };
}

/** By the server's clock: one that runs behind the phone's would leave views out for good. */
async function fetchViewsSince(moment_uid: Input['momentId'], last: MomentView | undefined) {
  const end_before = last && SerializedFirestoreTimestampSchema.parse(last.timestamp);
  const reply = safeParseFunctionResponse(
    await getMomentViews({ moment_uid, end_before }),
    MomentViewsSchema,
  );
  if (!reply.success) throw reply.error;
  return reply.data.moment_views;
}
