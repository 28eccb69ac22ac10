import type { HistoryEntry } from '../store/historyEntry';
import type { LocalMoment } from '../store/localMoment';

export type MomentItem = HistoryEntry | LocalMoment;

/** A page of the feed that suggests friends. */
export interface HistoryFriendCardItem {
  type: 'history_friend_card';
  canonical_uid: 'history_friend_card';
}

export interface AdCardItem {
  type: 'nimbus_ad_card';
  canonical_uid: string;
  initialPosition: number;
}

export type HistoryItem = MomentItem | HistoryFriendCardItem | AdCardItem;

export const isNonMomentHistoryCard = (item: HistoryItem): item is HistoryFriendCardItem | AdCardItem =>
  'type' in item;

export const isHistoryFriendCard = (item: HistoryItem): item is HistoryFriendCardItem =>
  isNonMomentHistoryCard(item) && item.type === 'history_friend_card';

/** A moment that this phone sent, whether or not the server's copy is known. */
export const isLocalMoment = (item: HistoryItem) => 'upload_status' in item;

/** A moment that this phone sent and of which no copy has come back yet. */
export const isUnmergedLocalMoment = (item: HistoryItem): item is LocalMoment => item.canonical_uid === null;

/** The server refused it for what it shows, so that it can only be deleted. */
export const isRejectedForAbusiveContent = (item: MomentItem): boolean =>
  item.upload_status === 'error' && item.abusive_content === true;
