import { getItemKey } from '../moments/getItemKey';
import type { HistoryItem } from '../moments/historyItems';

/** Where a moment stands in the feed, or -1. */
export const findMoment = (items: readonly HistoryItem[], momentId: string) =>
  items.findIndex(({ canonical_uid }) => momentId !== '' && canonical_uid === momentId);

/** Where a photo from this phone stands in the feed, or -1. */
export const findUpload = (items: readonly HistoryItem[], md5: string) =>
  items.findIndex((item) => md5 !== '' && 'md5' in item && item.md5 === md5);

/** Where an item stands in another list, or -1. */
export function findItem(items: readonly HistoryItem[], wanted: HistoryItem | undefined) {
  const key = wanted && getItemKey(wanted);
  return items.findIndex((item) => getItemKey(item) === key);
}

/** Where somebody's place is after the feed has changed: with the item they were looking at, if it is still there. */
export function followItem(before: readonly HistoryItem[], after: readonly HistoryItem[], index: number) {
  if (before === after) return index;
  const found = findItem(after, before[index]);
  return found >= 0 ? found : Math.max(0, Math.min(index, after.length - 1));
}
