import { getMomentKey } from './getMomentKey';
import { type HistoryItem, isNonMomentHistoryCard } from './historyItems';

/** What a page of the feed is known by in lists; a photo keeps its key when its copy comes back. */
export const getItemKey = (item: HistoryItem): string =>
  isNonMomentHistoryCard(item) ? item.canonical_uid : getMomentKey(item);
