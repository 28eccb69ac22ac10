/** The grid lies beneath the pager. Which moment either shows is the history's own current index. */
export type HistoryStackParamList = { Gallery: undefined; History: undefined };
