/*
 * Prepares the history's card with four suggested friends. Until it is seen, it follows the live
 * ranking; onViewedCard then freezes the people, their counts and whether it shows. Blocked people
 * are filtered out afterwards, from the live and the frozen card alike.
 */
import { useCallback, useMemo, useState } from 'react';
import { androidFofConfig } from '../../core/remoteConfig/structuredValues';
import { androidHistoryFriendCardEnabled } from '../../core/remoteConfig/values';
import { logFriendSuggestionsShown } from '../../telemetry/events/friends';
import { useBlockedUsers } from '../blocked/BlockedUsersProvider';
import { type FriendSuggestion, getSuggestionKey, isUser } from './friendSuggestion';
import { useRankedFriends } from './useRankedFriends';

const PEOPLE = 4;

interface Shown {
  show: boolean;
  suggestions: readonly FriendSuggestion[];
  /** With how many of the user's friends somebody suggested is friends. */
  fofCountByUid: ReadonlyMap<string, number>;
}

/** The page of the history that suggests friends. */
export interface HistoryFriendCardState extends Shown {
  hideMutualCount: boolean;
  /** To be called once somebody has seen the card, which then stays as it is, but for who is blocked. */
  onViewedCard: () => void;
}

export const noHistoryFriendCard: HistoryFriendCardState = {
  show: false,
  suggestions: [],
  fofCountByUid: new Map(),
  hideMutualCount: false,
  // Does nothing, so the value can be used wherever there is no card.
  onViewedCard: () => {},
};

export function useHistoryFriendCard(): HistoryFriendCardState {
  // Passed as an initializer, so the configuration is read on the first render and stays the same
  // while the hook is mounted.
  const [config] = useState(androidFofConfig);
  const { suggestions: ranked, fofCountByUid, fofReady } = useRankedFriends({ config });
  const [seen, setSeen] = useState<Shown>();
  const { blockedUsers } = useBlockedUsers();

  const live = useMemo(() => {
    const suggestions = ranked.slice(0, PEOPLE);
    // It takes a full card: with three suggestions, or while friends of friends are still loading,
    // it stays hidden.
    const show = androidHistoryFriendCardEnabled() && fofReady && suggestions.length === PEOPLE;
    return { show, suggestions, fofCountByUid };
  }, [ranked, fofCountByUid, fofReady]);

  const onViewedCard = useCallback(() => {
    // Later calls end here, so the first view is the one that is kept and logged.
    if (seen) return;
    setSeen(live);
    // Users with a count of shared friends are friends of friends; the rest count as contacts, so
    // 1 of 4 logs 1 and 3.
    const fofCount = live.suggestions.filter((one) => isUser(one) && fofCountByUid.has(one.uid)).length;
    const contactsCount = live.suggestions.length - fofCount;
    logFriendSuggestionsShown({ surface: 'history_card', fofCount, contactsCount });
  }, [seen, live, fofCountByUid]);

  const hideMutualCount = config?.hide_mutual_count === true;
  return useMemo(() => {
    const shown = seen ?? live;
    // Holds uids and numbers together, because a suggestion's key is a uid for users and a number
    // for contacts. Blocking somebody on a seen card leaves it with three people, and `show`
    // doesn't change.
    const blocked = new Set(blockedUsers.flatMap(({ uid, phone }) => [uid, phone]));
    const suggestions = shown.suggestions.filter((one) => !blocked.has(getSuggestionKey(one)));
    return { ...shown, suggestions, hideMutualCount, onViewedCard };
  }, [seen, live, blockedUsers, hideMutualCount, onViewedCard]);
}
