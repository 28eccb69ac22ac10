import { getItemKey } from './getItemKey';
import { type HistoryItem, isNonMomentHistoryCard } from './historyItems';

/** Where in the feed somebody is, told by what they saw there, so that it holds whatever arrives or goes. */
export interface FeedPlace {
  /** The feed as it was when they came there. */
  items: readonly HistoryItem[];
  index: number;
  /** For whoever has just opened the history, and wants the newest of what was sent until then. */
  openedAt?: number;
}

export const isSamePlace = (place: FeedPlace | null, { items, index, openedAt }: FeedPlace) =>
  place?.items === items && place.index === index && place.openedAt === openedAt;

/** Where an item stands in another list, or -1. */
export function findItem(items: readonly HistoryItem[], wanted: HistoryItem | undefined) {
  const key = wanted && getItemKey(wanted);
  return items.findIndex((item) => getItemKey(item) === key);
}

const wasSentBefore = (item: HistoryItem, time: number) =>
  !isNonMomentHistoryCard(item) && item.date.seconds * 1000 < time;

/**
 * The index of a place in the feed as it is now: of the item that they look at, or of what followed it if that is
 * gone. One whose deletion failed comes back to whoever still waits there. Without a place it is the newest.
 */
export function locate(place: FeedPlace | null, items: readonly HistoryItem[]): number {
  if (!place) return 0;
  const { items: seen, index, openedAt } = place;
  if (seen === items) return index;
  if (openedAt !== undefined) {
    // A photo that was only loaded late takes the top; one that is sent now waits above it.
    const top = items.findIndex((item) => wasSentBefore(item, openedAt) || findItem(seen, item) >= 0);
    return Math.max(0, top);
  }
  for (const item of seen.slice(index)) {
    const current = findItem(items, item);
    if (current >= 0) return current;
  }
  return Math.max(0, Math.min(index, items.length - 1));
}
