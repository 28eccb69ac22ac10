import { maxFriendsCount } from '../core/remoteConfig/values';
import { t } from '../i18n/t';
import { alert } from '../native/alert';
import { logHitFriendsLimit } from '../telemetry/events/friends';
import { useRemainingFriendsCount } from './useRemainingFriendsCount';

/** Gives a check to run before somebody is asked: whoever has no room for another friend is told so. */
export function useFriendLimit() {
  const remainingFriendsCount = useRemainingFriendsCount();
  return function isAtLimit() {
    if (remainingFriendsCount > 0) return false;
    alert(t('friend_limit_reached'), t('limit_reached_body', { count: maxFriendsCount() }));
    logHitFriendsLimit();
    return true;
  };
}
