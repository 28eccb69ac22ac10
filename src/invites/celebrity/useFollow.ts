/*
 * Sends or withdraws a follow request and then asks the server where the user stands. That status
 * drives the rest: it is logged, may open a dialog, and goes into the pending inviter, from which
 * the page and its button are drawn again. Both ways share one runner that keeps the busy flag and
 * handles failures. Closing the sheet doesn't stop a request, but its outcome is then no longer
 * shown.
 */
import { useEffect, useRef, useState } from 'react';
import { ensureAnswered, ensureDone } from '../../core/ensureDone';
import { logger } from '../../core/logger';
import { serverFunction } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import type { FriendshipStatus } from '../../people/users';
import type { InviteUser } from '../../sharing/contract';
import { useInviteLink } from '../../sharing/InviteLinkProvider';
import { logSentFollowRequest } from '../../telemetry/events/friends';
import { useDialog } from '../../ui/dialog/Dialog';
import * as contract from '../contract';
import { applyFollow, describeOutcome, type FollowAction } from './followOutcome';

const sendFollowRequest = serverFunction('sendFollowRequest', contract.sendFollowRequest);
const deleteFollowRequest = serverFunction('deleteFollowRequest', contract.deleteFollowRequest);
const getFriendshipStatus = serverFunction('getFriendshipStatus', contract.getFriendshipStatus);

/** As analytics know them. */
export const CelebrityAddStatus = {
  ADD_FRIEND: 'add-friend',
  FRIENDS: 'friends',
  NOTIFY_ME: 'notify-me',
  OUTGOING_FOLLOW: 'outgoing-follow',
  WAITLIST: 'waitlist',
} as const;

/**
 * A status that isn't listed, such as 'none', is logged as undefined.
 */
const RESPONSES: Partial<Record<FriendshipStatus, string>> = {
  friends: CelebrityAddStatus.FRIENDS,
  'outgoing-follow-request': CelebrityAddStatus.OUTGOING_FOLLOW,
  'follower-waitlist': CelebrityAddStatus.WAITLIST,
};

/** Asks a celebrity for a place among their friends, or takes that back, and shows what came of it. */
export function useFollow(celebrity: InviteUser | undefined) {
  const [isBusy, setBusy] = useState(false);
  const { link, keepLinkOpen, setPendingInviteFromUser } = useInviteLink();
  const { openDialog } = useDialog();
  const isGone = useRef(false);
  useEffect(
    () => () => {
      isGone.current = true;
    },
    [],
  );
  const tell = (title: string, message: string) =>
    openDialog({ title, message, buttons: [{ text: t('ok') }] });

  const getStatus = (user: InviteUser) => getFriendshipStatus({ user_id: user.uid });
  // Without an action, as after a removal, describeOutcome returns undefined and no dialog opens.
  const refresh = async (user: InviteUser, action?: FollowAction) => {
    // The requests themselves reply with nothing, so what became of them has to be asked. Somebody
    // who wanted a place may find themselves on the waitlist.
    const status = await ensureAnswered(() => getStatus(user));
    logSentFollowRequest(user.uid, action ?? CelebrityAddStatus.NOTIFY_ME, RESPONSES[status]);
    // Somebody who has closed the sheet has ended this invite.
    if (isGone.current) return;
    const outcome = describeOutcome(action, status);
    if (outcome) tell(t(outcome.title), t(outcome.message));
    // applyFollow also corrects the count of places. At 19 of 20, 'friends' makes it 20, and
    // 'follower-waitlist' sets it to 20 as well, so the button no longer offers a place.
    setPendingInviteFromUser(applyFollow(user, status));
  };

  // Never rejects because of the request, so callers needn't catch. A failure in refresh ends here
  // too and shows the same message as a failed request.
  const run = async (request: (user: InviteUser) => Promise<void>, log: string, failure: string) => {
    if (!celebrity) return;
    setBusy(true);
    try {
      await request(celebrity);
    } catch (cause) {
      logger.error(new Error(log, { cause }));
      // Comes before the check for a closed sheet, so the link is kept even when no error can be
      // shown.
      keepLinkOpen(link);
      if (!isGone.current) tell(t('error'), failure);
    } finally {
      setBusy(false);
    }
  };

  const follow = (action: FollowAction) =>
    run(
      async (user) => {
        // The second function tells from the status whether the request took effect. Any status
        // but 'none' counts, the waitlist included; for a removal it must be 'none'.
        await ensureDone(
          () => sendFollowRequest({ celebrity_uid: user.uid }),
          async () => (await getStatus(user)) !== 'none',
        );
        await refresh(user, action);
      },
      'Error sending follow request',
      t('error_sending_celeb_follow_request'),
    );
  const remove = () =>
    run(
      async (user) => {
        await ensureDone(
          () => deleteFollowRequest({ user_uid: user.uid, direction: 'outgoing' }),
          async () => (await getStatus(user)) === 'none',
        );
        await refresh(user);
      },
      'Error deleting follow request',
      t('error_canceling_celeb_follow_request'),
    );
  return { isBusy, follow, remove };
}
