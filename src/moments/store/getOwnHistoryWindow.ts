import type { HistoryContextValue } from './HistoryProvider';

export type OwnHistoryWindow = ReturnType<typeof getOwnHistoryWindow>;

/** The loaded part of the history, and what the given user sent in it. */
export const getOwnHistoryWindow = (
  { pagination, historyV2 }: Pick<HistoryContextValue, 'pagination' | 'historyV2'>,
  uid: string,
) => ({
  pagination,
  ownMoments: pagination ? Object.values(historyV2).filter(({ user }) => user === uid) : [],
});
