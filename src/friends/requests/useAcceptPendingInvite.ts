/*
 * Gives a callback that answers an opened invite by sending its author a friend request. It turns
 * a failure into `false` instead of throwing, so callers must look at the result.
 */
import { useCallback } from 'react';
import { logger } from '../../core/logger';
import type { User } from '../../people/users';
import { useInviteLink } from '../../sharing/InviteLinkProvider';
import { logSentFriendRequest } from '../../telemetry/events/friends';
import { useFriends } from '../FriendsProvider';
import { sendFriendRequest } from './sendFriendRequest';

/** Answers the person whose invite link was opened. A failed answer leaves the invite to be answered again. */
export function useAcceptPendingInviteFromUser({ onboarding }: { onboarding: boolean }) {
  const { link, keepLinkOpen, setPendingInviteFromUser } = useInviteLink();
  const { friendsCount } = useFriends();
  return useCallback(
    async (user: User): Promise<boolean> => {
      try {
        const { recaptcha } = await sendFriendRequest({ user_uid: user.uid });
        // Comes after the awaited request, so a failed one skips it and the pending invite stays.
        setPendingInviteFromUser();
        logSentFriendRequest(true, onboarding, false, false, recaptcha, user.uid, friendsCount, null);
        return true;
      } catch (cause) {
        logger.error(new Error('error accepting friend request', { cause }));
        // Takes the link from the render that made the callback, which is why `link` stands among
        // the dependencies.
        keepLinkOpen(link);
        return false;
      }
    },
    [link, keepLinkOpen, setPendingInviteFromUser, onboarding, friendsCount],
  );
}
