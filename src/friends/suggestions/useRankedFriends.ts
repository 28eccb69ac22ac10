/*
 * Merges the two sources of suggestions into one ranked list. Contacts come from the address book;
 * friends of friends come as uids from the server, whose profiles are then looked up. Both pass
 * the same exclusions before they are scored together. The list recomputes when one of its inputs
 * changes, so those inputs need a stable identity between renders.
 */
import { useEffect, useMemo } from 'react';
import type { FofConfig } from '../../core/remoteConfig/schemas';
import { cache } from '../../core/stores/cache';
import { useContacts } from '../../people/contacts/ContactsProvider';
import { useUserProfiles } from '../../people/useUserProfiles';
import { useAuthState } from '../../session/AuthProvider';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { setFofSuggestionsEnabled } from '../../telemetry/userProperties';
import { useBlockedUsers } from '../blocked/BlockedUsersProvider';
import { useFriends } from '../FriendsProvider';
import { useRemainingFriendsCount } from '../useRemainingFriendsCount';
import type { FriendSuggestion } from './friendSuggestion';
import { getFriendSuggestions, sortSuggestions } from './rankSuggestions';
import { useFriendRecommendations } from './useFriendRecommendations';

/**
 * Shared constants instead of new values per render, which would make the memo below run each
 * time.
 */
const NOBODY: FriendSuggestion[] = [];
const NOTHING_HIDDEN: ReadonlySet<string> = new Set();

interface Options {
  config: FofConfig | null;
  /** Uids and numbers that the user has just sent away or asked. */
  hiddenKeys?: ReadonlySet<string>;
}

/** Whom the user might know, best first: from the address book, and friends of friends. */
export function useRankedFriends({ config, hiddenKeys = NOTHING_HIDDEN }: Options) {
  const { friends, incomingFriendRequests, outgoingFriendRequests } = useFriends();
  const { blockedUsers } = useBlockedUsers();
  const { contacts } = useContacts();
  const { authUser, authUserId: uid } = useAuthState();
  const { currentUser } = useCurrentUser();
  const isFull = useRemainingFriendsCount() <= 0;
  const { candidates, enabled, isLoading } = useFriendRecommendations(config);
  const candidateUids = useMemo(() => candidates.map(({ user_uid }) => user_uid), [candidates]);
  const { usersById, isHydrating } = useUserProfiles(candidateUids);
  const fofCountByUid = useMemo(
    () => new Map(candidates.map((candidate) => [candidate.user_uid, candidate.mutual_friend_count])),
    [candidates],
  );

  // Read from the cache once per uid. Somebody dismissed later is not in this set until the hook
  // mounts again or the uid changes, so callers pass them in hiddenKeys. Without a uid the set is
  // empty.
  const dismissed = useMemo(
    () =>
      new Set(
        uid && [
          ...(cache.getDismissedFofUids(uid) ?? []),
          ...(cache.getDismissedSuggestionContacts(uid) ?? []),
        ],
      ),
    [uid],
  );

  useEffect(() => setFofSuggestionsEnabled(config !== null), [config]);

  // Whoever signed in on a bad connection has no profile yet.
  const phone = currentUser?.phone ?? authUser?.phoneNumber;
  const suggestions = useMemo(() => {
    if (isFull) return NOBODY;
    const requests = [...incomingFriendRequests, ...outgoingFriendRequests];
    const known = [...Object.values(friends), ...requests, ...blockedUsers];
    // Uids and numbers share one set, so a friend is recognised both as a contact and as a friend
    // of a friend. The user's own uid and number are in it, too.
    const excluded = new Set([uid, phone, ...known.flatMap((user) => [user.uid, user.phone])]);
    const isOffered = (key: string) => !excluded.has(key) && !hiddenKeys.has(key) && !dismissed.has(key);

    // Filtered before picking, so that nobody who can't be offered takes up one of the places. The
    // filter keeps the order by name that the picking expects.
    const picked = getFriendSuggestions(contacts.filter(({ number }) => isOffered(number)));
    // Without a configuration there are no weights, so the contacts stay in the order they were
    // picked.
    if (!config) return picked;
    // Somebody found in both sources shows once, as the contact.
    const pickedNumbers = new Set(picked.map(({ number }) => number));
    // Uids whose profile hasn't arrived are left out and join once usersById has them.
    const friendsOfFriends = candidateUids
      .filter(isOffered)
      .map((candidate) => usersById[candidate])
      .filter((user) => user !== undefined)
      // Whoever was sent away as a contact doesn't come back as a friend's friend.
      .filter(({ phone }) => !phone || (isOffered(phone) && !pickedNumbers.has(phone)));
    return sortSuggestions([...picked, ...friendsOfFriends], { weights: config.sort_weights, fofCountByUid });
  }, [
    isFull,
    friends,
    incomingFriendRequests,
    outgoingFriendRequests,
    blockedUsers,
    uid,
    phone,
    contacts,
    config,
    candidateUids,
    usersById,
    fofCountByUid,
    hiddenKeys,
    dismissed,
  ]);

  // fofReady is also true when nothing is asked for, so whoever waits for it, like the history's
  // card, isn't kept waiting by a disabled query. Otherwise both the list and the profiles must
  // have loaded.
  return {
    suggestions,
    fofCountByUid,
    fofEnabled: enabled,
    fofReady: !enabled || (!isLoading && !isHydrating),
  };
}
