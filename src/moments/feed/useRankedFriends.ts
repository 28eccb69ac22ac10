/*
 * Ranks friends by how many of the loaded moments are theirs, and by name where counts are equal.
 * The ranking and the exclusion are memoized apart, so that a change in who is excluded does not
 * count and sort again.
 */
import { useMemo } from 'react';
import type { User } from '../../people/users';
import { useAuthState } from '../../session/AuthProvider';
import { useHistorySelector } from '../store/HistoryProvider';
import type { FriendFilterEntry } from './friendFilter';

/**
 * The entry for everyone has a number as its uid and drops out here.
 */
const isPerson = (entry: FriendFilterEntry): entry is FriendFilterEntry & User =>
  typeof entry.uid === 'string';

/** By character code. */
const compareTexts = (a: string, b: string) => Number(a > b) - Number(a < b);

/** The user's friends, those first from whom the most moments are here. */
export function useRankedFriends(excludedUids?: ReadonlySet<string>): User[] {
  const { authUserId } = useAuthState();
  const moments = useHistorySelector((history) => history.historyV2);
  const friends = useHistorySelector((history) => history.friends);

  const ranked = useMemo(() => {
    const counts = new Map<string, number>();
    for (const { user } of Object.values(moments)) counts.set(user, (counts.get(user) ?? 0) + 1);
    const countOf = ({ uid }: User) => counts.get(uid) ?? 0;
    // Those without a name come last.
    const nameOf = ({ first_name }: User) => first_name || '\uffff';
    // `filter` makes a new array, so `sort` does not reorder the store's own. Counts of 2 and 5
    // give 3, which puts the 5 first; equal counts give 0, and the names decide.
    return friends
      .filter(isPerson)
      .filter(({ celebrity }) => !celebrity)
      .sort((a, b) => countOf(b) - countOf(a) || compareTexts(nameOf(a), nameOf(b)));
  }, [moments, friends]);

  // A caller should pass the same set while its content stays, as a new one on each render filters
  // again.
  return useMemo(
    () => ranked.filter(({ uid }) => uid !== authUserId && !excludedUids?.has(uid)),
    [ranked, authUserId, excludedUids],
  );
}
