import { useCallback } from 'react';
import { useFriendsGetter } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import { logCapturedBeforeFriends } from '../../telemetry/events/moments';
import { useDialog } from '../../ui/dialog/Dialog';

/** Answers whether there is anybody to send to; if not, it shows the way to friends. */
export function useFriendsCheck(presentFriendsSheet: () => void) {
  const getFriends = useFriendsGetter();
  const { openDialog } = useDialog();
  return useCallback(() => {
    const { friendsCount, loadingFriendsCount, isKnown } = getFriends();
    // Somebody who has just signed in may be quicker than their list of friends.
    if (friendsCount + loadingFriendsCount > 0 || !isKnown) return true;
    openDialog({
      title: t('try_adding_a_friend_first'),
      message: t('once_a_friend_accepts_your_request'),
      buttons: [{ text: t('ok') }, { text: t('add_friends'), onPress: () => presentFriendsSheet() }],
    });
    logCapturedBeforeFriends();
    return false;
  }, [getFriends, openDialog, presentFriendsSheet]);
}
