import { getItemKey } from '../../moments/feed/getItemKey';
import { type HistoryItem, isNonMomentHistoryCard } from '../../moments/feed/historyItems';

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

/** Where in the feed somebody is. */
export interface Place {
  index: number;
  /** What went from under their eyes, and what they see in its place. Both are keys. */
  lost?: { item: string; successor?: string };
}

/** Whether a photo stands on top that was sent before then, and has only just been loaded. */
export function isTopLate(before: readonly HistoryItem[], after: readonly HistoryItem[], openedAt: number) {
  const [top] = after;
  return (
    top !== undefined &&
    !isNonMomentHistoryCard(top) &&
    top.date.seconds * 1000 < openedAt &&
    findItem(before, top) < 0
  );
}

/**
 * The place after the feed has changed: with the item that they were looking at, or with what stands there
 * now if it is gone. One whose deletion failed comes back to whoever still waits at its successor.
 */
export function followItem(
  before: readonly HistoryItem[],
  after: readonly HistoryItem[],
  { index, lost }: Place,
): Place {
  const seen = before[index];
  if (before === after || !seen) return { index, lost };
  const keys = after.map(getItemKey);
  const key = getItemKey(seen);
  if (lost?.successor === key && keys.includes(lost.item)) return { index: keys.indexOf(lost.item) };
  if (keys.includes(key)) return { index: keys.indexOf(key), lost };
  const next = Math.max(0, Math.min(index, after.length - 1));
  return { index: next, lost: { item: key, successor: keys[next] } };
}
