import { useMemo } from 'react';
import { useHistorySelector } from './HistoryProvider';

/** The loaded part of the history, and what the given user sent in it. */
export function useOwnHistoryWindow(uid: string | null) {
  const pagination = useHistorySelector((history) => history.pagination);
  const moments = useHistorySelector((history) => history.historyV2);
  return useMemo(
    () => ({
      pagination,
      ownMoments: pagination ? Object.values(moments).filter(({ user }) => user === uid) : [],
    }),
    [pagination, moments, uid],
  );
}
