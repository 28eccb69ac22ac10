/*
 * Defines the events around friends: requests, invitations, suggestions, blocking, follow requests
 * and search. Arguments are turned into snake_case parameters and sent along the route given to
 * `event`. Sent requests and invitations also raise a running total in Amplitude. An invitation
 * first waits for parameters made from the phone number, so it goes out later than the call.
 */
import { both, bothAndAttribution, incrementUserProperty, listed } from '../delivery';
import { event } from '../event';
import { getPhoneParams } from '../hashing';

/**
 * Null and undefined mean the same here, since `event` leaves out both.
 */
type Maybe<Value> = Value | null | undefined;

/**
 * Picks out the id alone, so other fields of the object a caller passes are not sent.
 */
const toFriend = ({ friendUid }: { friendUid: string }) => ({ friend_uid: friendUid });

/**
 * `recommended` is derived: a score above 0 or the source 'friends_of_friends' makes it true. A
 * score of 0.3 gives true; a missing score counts as 0 and gives false unless the source decides.
 * The score itself is not sent. Most arguments are booleans in a row, so a swapped pair would pass
 * the type check.
 */
export const logSentFriendRequest = event(
  'sent_friend_request',
  bothAndAttribution,
  (
    invite_link: boolean,
    during_signup: boolean,
    added_by_username: boolean,
    from_search: boolean,
    /** Whether the request carried an anti-bot token. */
    recaptcha: boolean,
    recipient_uid: Maybe<string>,
    friends_count: number,
    /** The suggestion the request was sent from. */
    suggestion?: Maybe<{ score?: number | null }>,
    mode?: Maybe<string>,
    suggestion_source?: Maybe<string>,
    mutual_count?: Maybe<number>,
  ) => ({
    recommended: (suggestion?.score ?? 0) > 0 || suggestion_source === 'friends_of_friends',
    suggestion_source,
    mutual_count,
    during_signup,
    invite_link,
    from_search,
    added_by_username,
    recaptcha,
    mode,
    recipient_uid,
    friends_count,
  }),
  () => incrementUserProperty('sent_friend_requests_total'),
);

/**
 * Private, because its parameters must be complete when it is called; `logInvitedFriend` prepares
 * them.
 */
const invitedFriend = event(
  'invited_friend',
  bothAndAttribution,
  (params: object) => params,
  () => incrementUserProperty('sent_invites_total'),
);
export async function logInvitedFriend(
  during_signup: boolean,
  from_search: boolean,
  phone: string,
  mode?: Maybe<string>,
) {
  // If this rejects, neither the event nor the increment of `sent_invites_total` happens, and the
  // caller's promise rejects.
  const phoneParams = await getPhoneParams(phone, 'invited_friend');
  invitedFriend({ during_signup, from_search, ...phoneParams, mode });
}

export const logAcceptedFriendRequest = event(
  'accepted_friend_request',
  bothAndAttribution,
  (during_signup: boolean, mode?: Maybe<string>) => ({ during_signup, mode }),
);
export const logRejectedFriendRequest = event('rejected_friend_request', both, (sender_uid: string) => ({
  sender_uid,
}));
export const logRevokedFriendRequest = event(
  'revoked_friend_request',
  both,
  ({ recipientUid }: { recipientUid: string }) => ({ recipient_uid: recipientUid }),
);
export const logResendFriendRequest = event('resent_friend_request', both);

export const logRemovedFriend = event('removed_friend', both, toFriend);
export const logBlockedFriend = event('blocked_friend', both, toFriend);
export const logToggledFriendHidden = event(
  'toggled_friend_hidden',
  both,
  ({ friendUid, hidden }: { friendUid: string; hidden: boolean }) => ({ friend_uid: friendUid, hidden }),
);
export const logHitFriendsLimit = event('hit_friend_limit', both);

/**
 * Both counts are sent even when they are 0, so an empty list of suggestions remains visible.
 */
export const logFriendSuggestionsShown = event(
  'friend_suggestions_shown',
  listed,
  (shown: { surface: 'history_card' | 'friends_page'; contactsCount: number; fofCount: number }) => ({
    surface: shown.surface,
    contacts_count: shown.contactsCount,
    fof_count: shown.fofCount,
  }),
);
/**
 * A `position` of 0 is kept, while a missing one is left out.
 */
export const logDismissedFriendSuggestion = event(
  'dismissed_friend_suggestion',
  listed,
  (dismissed: {
    suggestionSource: 'friends_of_friends' | 'contacts';
    mutualCount?: Maybe<number>;
    position?: Maybe<number>;
  }) => ({
    suggestion_source: dismissed.suggestionSource,
    mutual_count: dismissed.mutualCount,
    position: dismissed.position,
  }),
);

/**
 * `requested` and `response` are passed on as separate values, so a differing outcome can be told
 * from the request.
 */
export const logSentFollowRequest = event(
  'sent_follow_request',
  both,
  (user: string, requested: string, response?: Maybe<string>) => ({ user, requested, response }),
);

/**
 * Serves as an enum together with the type of the same name: the constant gives the values at run
 * time, the type limits arguments to them. The strings with hyphens are what is reported.
 */
export const CelebrityInviteSource = {
  FRIENDS: 'friends',
  INVITE_LINK: 'invite-link',
  QR_CODE: 'qr-code',
  NOTIFICATION: 'notification',
} as const;
export type CelebrityInviteSource = (typeof CelebrityInviteSource)[keyof typeof CelebrityInviteSource];

export const logOpenedCelebrityInvite = event(
  'opened_celebrity_invite',
  both,
  (user: string, source: CelebrityInviteSource) => ({ user, source }),
);

export const logSearchContactsPrompt = event(
  'search_contacts_prompt',
  both,
  (answer: { enabled: boolean; canceled: boolean; settings: boolean }) => answer,
);
export const logBeganSearch = event('began_search', both);
/**
 * Being listed, it reaches Amplitude only while the remote list contains 'opened_friends';
 * Firebase gets it regardless.
 */
export const logOpenedFriends = event('opened_friends', listed);
export const logAddFriendsShown = event('add_friends_shown', listed, (during_signup: boolean) => ({
  during_signup,
}));
