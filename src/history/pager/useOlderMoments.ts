import { useCallback, useEffect, useRef } from 'react';
import { androidHistoryManagerV4MinResults } from '../../core/remoteConfig/values';
import { useHistorySelector } from '../../moments/store/HistoryProvider';

/** Whether older moments are on their way, for the friend filter as it stands. */
export const useIsFetchingOlderMoments = () =>
  useHistorySelector(({ friendFilterUid, fetchingNextPage, fetchingNextPageByFriend }) =>
    typeof friendFilterUid === 'string'
      ? (fetchingNextPageByFriend[friendFilterUid] ?? false)
      : fetchingNextPage,
  );

/** Asks for older moments, as both screens do when their end comes near. */
export function useFetchOlderMoments() {
  const friendFilterUid = useHistorySelector((history) => history.friendFilterUid);
  const friendsIsLoading = useHistorySelector((history) => history.friendsIsLoading);
  const fetchNextPage = useHistorySelector((history) => history.fetchNextPage);
  return useCallback(() => {
    if (typeof friendFilterUid === 'string') fetchNextPage(friendFilterUid);
    // Without the friends nothing counts as visible, and the whole history would be read in vain.
    else if (!friendsIsLoading) fetchNextPage();
  }, [friendFilterUid, friendsIsLoading, fetchNextPage]);
}

/** Asks until there is enough to scroll through. The history itself knows when nothing older is left. */
export function useMinimumOfMoments() {
  const moments = useHistorySelector((history) => history.moments);
  const fetchOlderMoments = useFetchOlderMoments();
  // Runs with each change of the list, not with the end of a fetch: one that fails would repeat at once.
  useEffect(() => {
    if (moments.length < androidHistoryManagerV4MinResults()) fetchOlderMoments();
  }, [moments, fetchOlderMoments]);
}

const PAUSE_AFTER_FAILURE = 5000;

/** Asks again when a fetch has brought nothing: lists report only once that somebody waits at their end. */
export function useRepeatedFetch() {
  const count = useHistorySelector((history) => history.moments.length);
  const fetchOlderMoments = useFetchOlderMoments();
  const isFetching = useIsFetchingOlderMoments();
  const countBefore = useRef<number>(undefined);
  useEffect(() => {
    if (isFetching) countBefore.current = count;
    else if (countBefore.current === count) {
      const timer = setTimeout(fetchOlderMoments, PAUSE_AFTER_FAILURE);
      return () => clearTimeout(timer);
    }
  }, [isFetching, count, fetchOlderMoments]);
}
