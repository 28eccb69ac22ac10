/*
 * Builds the suggestions for the friends page and handles their dismissal. The inviter and the
 * ranked suggestions are merged into one list, which is then cut to the visible length. Hidden
 * keys go back into the ranking, so a dismissed row leaves at once, while the cache remembers
 * dismissals per signed-in user beyond this mount.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { androidFofConfig } from '../../core/remoteConfig/structuredValues';
import { cache } from '../../core/stores/cache';
import { rememberDismissed } from '../../friends/suggestions/dismissals';
import { type FriendSuggestion, isUser } from '../../friends/suggestions/friendSuggestion';
import { useRankedFriends } from '../../friends/suggestions/useRankedFriends';
import { useFriendshipStatus } from '../../friends/useFriendshipStatus';
import { useAuthState } from '../../session/AuthProvider';
import { useInviteLink } from '../../sharing/InviteLinkProvider';
import { logDismissedFriendSuggestion, logFriendSuggestionsShown } from '../../telemetry/events/friends';

const COLLAPSED = 5;
const EXPANDED = 50;

/**
 * Whom the friends page suggests: first who has invited the user here, then the ranked suggestions. The sign-up
 * leaves out celebrities: their sheet opens over the home screen, which isn't there yet.
 */
export function useSuggestionsPanel(onboarding: boolean) {
  // Read once, so that limits and lengths don't change while the panel is mounted. It may be
  // missing, which the code below allows for.
  const [config] = useState(androidFofConfig);
  const { authUserId: uid } = useAuthState();
  const { pendingInviteFromUser } = useInviteLink();
  const inviterStatus = useFriendshipStatus(pendingInviteFromUser);
  // Their own link, perhaps, or that of somebody who has been asked meanwhile.
  const isOpen = inviterStatus === 'none' || inviterStatus === 'incoming-request';
  const [hiddenKeys, setHiddenKeys] = useState<ReadonlySet<string>>(new Set());
  const [isExpanded, setExpanded] = useState(false);
  const {
    suggestions: ranked,
    fofCountByUid,
    fofEnabled,
    fofReady,
  } = useRankedFriends({ config, hiddenKeys });

  // The inviter is taken out of the ranking before being put first, or they would appear twice:
  // ranked B, A, C with A as inviter gives A, B, C. The celebrity filter comes last, so that it
  // applies to the inviter too.
  const suggestions = useMemo(() => {
    const inviter = isOpen ? pendingInviteFromUser : undefined;
    const others = inviter ? ranked.filter((one) => !isUser(one) || one.uid !== inviter.uid) : ranked;
    const everybody = inviter ? [inviter, ...others] : others;
    return onboarding ? everybody.filter((one) => !isUser(one) || !one.celebrity) : everybody;
  }, [pendingInviteFromUser, isOpen, ranked, onboarding]);
  const getMutualCount = (suggestion: FriendSuggestion) =>
    isUser(suggestion) ? fofCountByUid.get(suggestion.uid) : undefined;

  // Reported once per mount, and not before `fofReady`, as the split into the two counts would be
  // wrong until then. Of 12 suggestions with 4 in the map, 8 count as contacts, including an
  // inviter who isn't in it.
  const isReported = useRef(false);
  useEffect(() => {
    if (isReported.current || suggestions.length === 0 || !fofReady) return;
    isReported.current = true;
    const fofCount = suggestions.filter((one) => isUser(one) && fofCountByUid.has(one.uid)).length;
    const contactsCount = suggestions.length - fofCount;
    logFriendSuggestionsShown({ surface: 'friends_page', contactsCount, fofCount });
  }, [suggestions, fofCountByUid, fofReady]);

  // Copies the set, since React needs a new object to notice the change. Building on the latest
  // keys lets two calls in a row, for a uid and a phone number, both take effect.
  const hide = (key: string) => setHiddenKeys((keys) => new Set(keys).add(key));
  // Hides the number for this mount in any case; remembering it takes a signed-in user and the
  // config with its cap.
  const keepContactAway = (number: string) => {
    hide(number);
    if (!uid || !config) return;
    const dismissed = cache.getDismissedSuggestionContacts(uid);
    const { dismissed_list_cap: cap } = config;
    cache.setDismissedSuggestionContacts(uid, rememberDismissed(dismissed, number, cap));
  };

  // Users are remembered by uid and contacts by number, in separate lists. Without a signed-in
  // user or a config, dismissing a user does nothing, whereas a contact is still hidden and
  // logged.
  const dismissSuggestion = (suggestion: FriendSuggestion, position: number) => {
    if (isUser(suggestion)) {
      if (!uid || !config) return;
      hide(suggestion.uid);
      const dismissed = cache.getDismissedFofUids(uid);
      cache.setDismissedFofUids(uid, rememberDismissed(dismissed, suggestion.uid, config.dismissed_list_cap));
      // They may stand in the address book as well.
      if (suggestion.phone) keepContactAway(suggestion.phone);
      const mutualCount = getMutualCount(suggestion) ?? 0;
      logDismissedFriendSuggestion({ suggestionSource: 'friends_of_friends', mutualCount, position });
    } else {
      keepContactAway(suggestion.number);
      const mutualCount = suggestion.commonFriendsCount ?? 0;
      logDismissedFriendSuggestion({ suggestionSource: 'contacts', mutualCount, position });
    }
  };

  /** Whoever was just asked needs no place here any more. */
  const hideAfterSend = (suggestion: FriendSuggestion) => {
    if (isUser(suggestion)) hide(suggestion.uid);
    else keepContactAway(suggestion.number);
  };

  // With the default of 5, six suggestions make the list expandable and five don't. Even expanded
  // it stops at 50, so of 60 suggestions 10 stay out.
  const collapsedCount = config?.collapsed_count ?? COLLAPSED;
  return {
    visibleSuggestions: suggestions.slice(0, isExpanded ? EXPANDED : collapsedCount),
    isExpanded,
    setExpanded,
    isExpandable: suggestions.length > collapsedCount,
    getMutualCount,
    fofEnabled,
    hideMutualCount: config?.hide_mutual_count ?? false,
    dismissSuggestion,
    hideAfterSend,
  };
}
