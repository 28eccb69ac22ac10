/*
 * Accepts an inviter's friend request, or sends or resends one to them, and moves the card from
 * idle through loading to success. Both answers go through one runner, which dismisses the card
 * after a short success or at once on failure. Leaving the card doesn't cancel the request:
 * logging and keeping the link still happen, while state changes, alerts and dismissal are
 * skipped.
 */
import { useEffect, useRef, useState } from 'react';
import { logger } from '../core/logger';
import { useFriends } from '../friends/FriendsProvider';
import { acceptFriendRequest } from '../friends/requests/acceptFriendRequest';
import { resendFriendRequest, sendFriendRequest } from '../friends/requests/sendFriendRequest';
import { useFriendLimit } from '../friends/useFriendLimit';
import { t } from '../i18n/t';
import { alert } from '../native/alert';
import type { InviteUser } from '../sharing/contract';
import { type InvitePresentationMode, useInviteLink } from '../sharing/InviteLinkProvider';
import {
  logAcceptedFriendRequest,
  logResendFriendRequest,
  logSentFriendRequest,
} from '../telemetry/events/friends';

const SHOWS_SUCCESS_FOR = 1000;

interface Options {
  inviter: InviteUser | undefined;
  presentationMode?: InvitePresentationMode;
  onDismiss: () => void;
}

/** The one tap with which somebody answers an invite. What comes of it after the card has gone isn't shown. */
export function useInviteAnswer({ inviter, presentationMode, onDismiss }: Options) {
  const [state, setState] = useState<'idle' | 'loading' | 'success'>('idle');
  const { link, keepLinkOpen } = useInviteLink();
  const { friendsCount } = useFriends();
  const isAtLimit = useFriendLimit();
  const isGone = useRef(false);
  useEffect(
    () => () => {
      isGone.current = true;
    },
    [],
  );

  // Expects a request that throws on failure. It catches that itself, which is why accept and send
  // can call it without awaiting.
  const run = async (request: () => Promise<void>, failure: string) => {
    setState('loading');
    try {
      await request();
    } catch (cause) {
      logger.error(new Error(failure, { cause }), 'Invite');
      // Must stay above the check for a card that has gone, or the link would be kept just for
      // those who wait.
      keepLinkOpen(link);
      if (isGone.current) return;
      // The card goes before the alert appears. The state is left at 'loading', so the buttons
      // don't come back to idle in between.
      onDismiss();
      alert(t('couldnt_send_friend_request'));
      return;
    }
    if (isGone.current) return;
    setState('success');
    // The timer isn't cleared on unmount. It looks again after the second has passed, so a card
    // closed meanwhile isn't dismissed twice.
    setTimeout(() => isGone.current || onDismiss(), SHOWS_SUCCESS_FOR);
  };

  const accept = () => {
    if (!inviter) return;
    run(async () => {
      await acceptFriendRequest({ user_uid: inviter.uid });
      // Stands after the await, so an acceptance that failed isn't logged as one.
      logAcceptedFriendRequest(false, presentationMode);
    }, 'error accepting friend request');
  };

  const send = (isResend: boolean) => {
    // Whoever is asked again has their place already.
    if (!inviter || (!isResend && isAtLimit())) return;
    run(async () => {
      const request = isResend ? resendFriendRequest : sendFriendRequest;
      const { recaptcha } = await request({ user_uid: inviter.uid });
      // A resend that began with a scanned QR code is logged as a sent request, together with its
      // presentation mode.
      if (isResend && presentationMode !== 'qrCodeScan') logResendFriendRequest();
      else {
        logSentFriendRequest(
          true,
          false,
          false,
          false,
          recaptcha,
          inviter.uid,
          friendsCount,
          null,
          presentationMode,
        );
      }
    }, 'error sending friend request');
  };
  return { state, accept, send };
}
