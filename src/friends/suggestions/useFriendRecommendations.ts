/*
 * Asks the server for friends of friends through a query cached per user and API version. While
 * the query is disabled or has no data, callers get an empty list.
 */
import { useQuery } from '@tanstack/react-query';
import type { FofConfig } from '../../core/remoteConfig/schemas';
import { serverFunction } from '../../core/serverFunction';
import { cache } from '../../core/stores/cache';
import { useAuthState } from '../../session/AuthProvider';
import * as contract from '../contract';
import { useRemainingFriendsCount } from '../useRemainingFriendsCount';

const getFriendRecommendations = serverFunction(
  'getFriendRecommendations',
  contract.getFriendRecommendations,
);

/**
 * One shared array, so memos that depend on the candidates don't run again on each render without
 * data.
 */
const NOBODY: { user_uid: string; mutual_friend_count: number }[] = [];

/** Friends of friends. Nobody is asked for without a configuration or room for another friend. */
export function useFriendRecommendations(config: FofConfig | null) {
  const { authUserId: uid } = useAuthState();
  const hasRoom = useRemainingFriendsCount() > 0;
  const enabled = Boolean(uid) && config !== null && hasRoom;
  const { data = NOBODY, isLoading } = useQuery({
    queryKey: ['friendRecommendations', uid, config?.api_version],
    enabled,
    queryFn: async () => {
      // Read when the query runs and not part of its key, so dismissing somebody doesn't by itself
      // start another request.
      const dismissed_user_ids = (uid && cache.getDismissedFofUids(uid)) || [];
      return (await getFriendRecommendations({ dismissed_user_ids, version: 'v1' })).recommendations;
    },
  });
  return { candidates: data, enabled, isLoading };
}
