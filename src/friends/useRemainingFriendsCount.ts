import { useFeatureGates } from '../core/featureGates';
import { maxFriendsCount } from '../core/remoteConfig/values';
import { useFriends } from './FriendsProvider';

/** How many more friends the user may have. Requests that stand count; hidden friends don't. */
export function useRemainingFriendsCount(): number {
  const { isFeatureEnabled } = useFeatureGates();
  const { friendsCount, outgoingFriendRequests } = useFriends();
  if (isFeatureEnabled('unlimited_friends')) return Number.POSITIVE_INFINITY;
  return maxFriendsCount() - friendsCount - outgoingFriendRequests.length;
}
