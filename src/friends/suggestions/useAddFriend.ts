/*
 * Drives the button that adds somebody. A press takes one of three paths: a celebrity is handed to
 * the invite link's state, the sender of a pending invite is accepted, and anybody else goes
 * through useRequest, which asks the server and may fall back to a text message. That request
 * answers with a boolean instead of throwing on a failed call, and the boolean decides whether the
 * button shows 'added' or returns to 'idle'. Lists shared through useFriends are updated along the
 * way, so other screens see the request, too.
 */
import { useState } from 'react';
import { delay } from '../../core/async';
import { logger } from '../../core/logger';
import { isValidE164 } from '../../core/phoneNumbers';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import { alert } from '../../native/alert';
import { getCurrentUser } from '../../native/auth';
import { useAuthConfig } from '../../session/useAuthConfig';
import { useInviteLink } from '../../sharing/InviteLinkProvider';
import {
  CelebrityInviteSource,
  logInvitedFriend,
  logOpenedCelebrityInvite,
  logSentFriendRequest,
} from '../../telemetry/events/friends';
import { useFriends } from '../FriendsProvider';
import { sendFriendRequest } from '../requests/sendFriendRequest';
import { useAcceptPendingInviteFromUser } from '../requests/useAcceptPendingInvite';
import { useFriendLimit } from '../useFriendLimit';
import { type FriendSuggestion, isUser, type SuggestionSource } from './friendSuggestion';
import { inviteBySMS } from './inviteBySMS';

const TAG = 'FriendsPage';
/** "Added" shows a moment after the answer, and the row goes a moment later. */
const SHOWS_ADDED_AFTER = 1000;
/**
 * Counted from the same answer as SHOWS_ADDED_AFTER, not after it: 'added' appears at 1000 ms and
 * the callback runs at 2000 ms, which leaves it visible for about a second.
 */
const IS_DONE_AFTER = 2000;

export interface AddFriendOptions {
  contact: FriendSuggestion;
  onboarding?: boolean;
  searching?: boolean;
  /** Names the list in analytics. */
  mode?: 'historyCard';
  suggestionSource?: SuggestionSource;
  mutualFriendCount?: number;
  /** The row has done its work and may go. */
  onButtonPressPostExecute?: () => void;
  /** An invite has left the app. */
  onShared?: () => void;
}

/** Asks somebody to be friends, invites a number that nobody has here, or opens a celebrity's page. */
export function useAddFriend(options: AddFriendOptions) {
  const { contact, onboarding = false, onButtonPressPostExecute } = options;
  const [state, setState] = useState<'idle' | 'loading' | 'added'>('idle');
  const { pendingInviteFromUser, setPendingInviteFromUser, setInviteUserStatus } = useInviteLink();
  const { incomingFriendRequests, setOutgoingFriendRequests, markRecentlyInvited } = useFriends();
  const acceptPendingInvite = useAcceptPendingInviteFromUser({ onboarding });
  const request = useRequest(options);

  const finish = () => onButtonPressPostExecute && delay(IS_DONE_AFTER).then(onButtonPressPostExecute);
  // Only success is delayed; a failure frees the button at once.
  const showOutcome = async (isAdded: boolean) => {
    if (isAdded) await delay(SHOWS_ADDED_AFTER);
    setState(isAdded ? 'added' : 'idle');
  };

  const press = async () => {
    if (isUser(contact) && contact.celebrity) {
      // No request is sent here. The celebrity becomes the pending invite, already loaded, hence
      // the status 'success', and the button never enters 'loading'.
      setPendingInviteFromUser({ ...contact, friendship_status: contact.friendship_status ?? 'none' });
      setInviteUserStatus('success');
      logOpenedCelebrityInvite(contact.uid, CelebrityInviteSource.FRIENDS);
      finish();
      return;
    }
    setState('loading');
    // This person has already invited the user, so the invite is accepted rather than answered
    // with a request of one's own.
    if (isUser(contact) && contact.uid === pendingInviteFromUser?.uid) {
      await showOutcome(await acceptPendingInvite(contact));
      return;
    }
    const isAdded = await request();
    // Starts its timer without waiting, and has to come before showOutcome is awaited, or the row
    // would go a second later than meant.
    if (isAdded) finish();
    // Whoever had asked the user, too, is a friend by now.
    const isRequest = isUser(contact) && !incomingFriendRequests.some(({ uid }) => uid === contact.uid);
    // The history's card learns of it with the server's next report, as every other list does.
    if (isAdded && isRequest && options.mode !== 'historyCard') {
      // The updater looks at the newest list, so somebody who got into it while the request was
      // under way isn't added twice.
      setOutgoingFriendRequests((users) =>
        users.some(({ uid }) => uid === contact.uid) ? users : [...users, contact],
      );
      markRecentlyInvited(contact.uid);
    }
    await showOutcome(isAdded);
  };

  // Returns nothing to the button and logs whatever a press throws, so no rejection goes
  // unhandled.
  return { state, press: () => void press().catch(logger.error) };
}

/**
 * Gives a function that sends the request and resolves to true when somebody was asked or is being
 * invited. The checks that can refuse come first, so a refused press leaves no pending mark
 * behind.
 */
function useRequest({ contact, onboarding = false, searching = false, ...options }: AddFriendOptions) {
  const { mode, suggestionSource, mutualFriendCount, onShared } = options;
  const isAtLimit = useFriendLimit();
  const { friendsCount, markPendingSuggestionRequest, unmarkPendingSuggestionRequest } = useFriends();
  const { authButtonConfig } = useAuthConfig();

  return async (): Promise<boolean> => {
    if (!isUser(contact) && !isValidE164(contact.number)) {
      const number = mask(contact.number);
      // Masked, so that the full number doesn't end up in the log.
      logger.error(new Error(`Failed to send friend request for invalid phone number ${number}`), TAG);
      alert(t('couldnt_send_friend_request'));
      return false;
    }
    // The check itself tells the user about the limit, so nothing more is said here.
    if (isAtLimit()) return false;
    const isFoundByNumber =
      authButtonConfig === 'set_up_your_brivet' && Boolean(getCurrentUser()?.phoneNumber);
    // The server names the owner of a number only in its list of requests, which marks them as just asked.
    const isAwaited = !isUser(contact) && mode !== 'historyCard';
    // Set before the call, so the mark is there while the answer is on its way. It is taken back
    // when the number needs an invitation or the call fails, and stays after a request that went
    // through.
    if (isAwaited) markPendingSuggestionRequest();
    try {
      const receipt = await sendFriendRequest({
        ...(isUser(contact) ? { user_uid: contact.uid } : { phone: contact.number }),
        create_ofr_for_temp_users: isFoundByNumber,
      });
      if (receipt.needsInvitation && !isUser(contact)) {
        if (isAwaited) unmarkPendingSuggestionRequest();
        await logInvitedFriend(onboarding, searching, contact.number, mode);
        // Not awaited: the result is true before the messages app is open, and onShared follows
        // once it is. A failure to open it is logged and doesn't undo the result.
        inviteBySMS(contact, isFoundByNumber).then(onShared, logger.error);
        return true;
      }
      // The uid in the receipt comes first. Without one, a user's own uid is logged, and for a
      // contact the recipient stays undefined.
      logSentFriendRequest(
        false,
        onboarding,
        isUser(contact),
        searching,
        receipt.recaptcha,
        receipt.recipientUid ?? (isUser(contact) ? contact.uid : undefined),
        friendsCount,
        isUser(contact) ? null : contact,
        mode,
        suggestionSource,
        mutualFriendCount,
      );
      return true;
    } catch (cause) {
      if (isAwaited) unmarkPendingSuggestionRequest();
      // Anything can be thrown, not just an Error, so other values are turned into text. The
      // original is kept as the cause.
      const reason = cause instanceof Error ? cause.message : String(cause);
      logger.error(new Error(`Failed to add friend: ${reason}`, { cause }), TAG);
      return false;
    }
  };
}
