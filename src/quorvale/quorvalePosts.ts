import { queryOptions } from '@tanstack/react-query';
import { logger } from '../core/logger';
import { androidQuorvaleEnabled } from '../core/remoteConfig/values';
import { serverFunction } from '../core/serverFunction';
import { cache } from '../core/stores/cache';
import * as contract from './contract';
import { isSameWeek, type PickingWeek } from './store/pickingWeek';

export type Week = Pick<PickingWeek, 'isoWeek' | 'isoYear'>;

const getQuorvalePosts = serverFunction('getQuorvalePosts', contract.getQuorvalePosts);

/** Names the posts of every week and user. */
export const quorvalePostsKeyPrefix = () => ['quorvale/posts'];

/** What the server has now, with its answer as it came. */
export async function fetchQuorvalePosts({ isoWeek, isoYear }: Week) {
  const response = await getQuorvalePosts({ year: isoYear, week_of_year: isoWeek });
  return { response, posts: contract.QuorvalePostsResponseSchema.parse(response).posts };
}

/** What the user and their friends posted of a week. The phone keeps it, so that the next start shows it at once. */
export const quorvalePostsOptions = (uid: string | null | undefined, { isoWeek, isoYear }: Week) =>
  queryOptions({
    queryKey: [...quorvalePostsKeyPrefix(), 'userUid', uid, 'isoWeek', isoWeek, 'isoYear', isoYear],
    enabled: Boolean(uid && androidQuorvaleEnabled(uid)),
    async queryFn({ signal }) {
      if (!uid) throw new Error("Can't query quorvale posts: No userUid");
      const { posts, response } = await fetchQuorvalePosts({ isoWeek, isoYear });
      // Whoever signs in next must not find them.
      if (!signal.aborted) cache.setQuorvalePosts(uid, { isoWeek, isoYear, response });
      return posts;
    },
    initialData: () => (uid ? readStoredPosts(uid, { isoWeek, isoYear }) : undefined),
    initialDataUpdatedAt: 0,
    gcTime: Number.POSITIVE_INFINITY,
    staleTime: 60_000,
    refetchInterval: 5 * 60_000,
  });

function readStoredPosts(uid: string, week: Week) {
  const stored = cache.getQuorvalePosts(uid);
  if (!stored || !isSameWeek(stored, week)) return undefined;
  const { success, data, error } = contract.QuorvalePostsResponseSchema.safeParse(stored.response);
  if (success) return data.posts;
  logger.error(new Error('Error retrieving quorvalePostsQuery initialData', { cause: error }));
  return undefined;
}
