import type { HistoryItem } from '../../moments/feed/historyItems';

/** Where a moment stands in the feed, or -1. */
export const findMoment = (items: readonly HistoryItem[], momentId: string) =>
  items.findIndex(({ canonical_uid }) => momentId !== '' && canonical_uid === momentId);

/** Where a photo from this phone stands in the feed, or -1. */
export const findUpload = (items: readonly HistoryItem[], md5: string) =>
  items.findIndex((item) => md5 !== '' && 'md5' in item && item.md5 === md5);
