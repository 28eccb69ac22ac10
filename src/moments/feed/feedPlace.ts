import { getItemKey } from './getItemKey';
import { type HistoryItem, isNonMomentHistoryCard } from './historyItems';

/** Where in the feed somebody is, told by what they saw there, so that it holds whatever arrives or goes. */
export interface FeedPlace {
  /** The feed as it was when they came there. */
  items: readonly HistoryItem[];
  index: number;
  /**
   * For whoever has just opened the history, and wants the newest of what was sent until then: when that was, in
   * seconds of the server's clock, and Infinity until it is known.
   */
  openedUpTo?: number;
}

export const isSamePlace = (place: FeedPlace | null, { items, index, openedUpTo }: FeedPlace) =>
  place?.items === items && place.index === index && place.openedUpTo === openedUpTo;

/** Where an item stands in another list, or -1. */
export function findItem(items: readonly HistoryItem[], wanted: HistoryItem | undefined) {
  const key = wanted && getItemKey(wanted);
  return items.findIndex((item) => getItemKey(item) === key);
}

const wasSentUntil = (item: HistoryItem, seconds: number) =>
  !isNonMomentHistoryCard(item) && item.date.seconds <= seconds;

/**
 * The index of a place in the feed as it is now: of the item that they look at, or if that is gone, of what followed
 * it, or else of what came before. One whose deletion failed comes back to whoever still waits there. Without a
 * place it is the newest.
 */
export function locate(place: FeedPlace | null, items: readonly HistoryItem[]): number {
  if (!place) return 0;
  const { items: seen, index, openedUpTo } = place;
  if (seen === items) return index;
  // A card stands still while the photos move past it, so it leads back only those who looked at it.
  const isLandmark = (item: HistoryItem) => item === seen[index] || !isNonMomentHistoryCard(item);
  const landmarks = [...seen.slice(index), ...seen.slice(0, index).reverse()].filter(isLandmark);
  if (openedUpTo !== undefined) {
    // A photo that was only loaded late takes the top; one that is sent now waits above it.
    const top = items.findIndex((item) => wasSentUntil(item, openedUpTo) || findItem(landmarks, item) >= 0);
    return Math.max(0, top);
  }
  for (const item of landmarks) {
    const current = findItem(items, item);
    if (current >= 0) return current;
  }
  return 0;
}
