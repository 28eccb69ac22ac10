import { parseIsoDate } from '../../core/dates';
import type { AuthUser } from '../../native/authTypes';
import {
  androidHistoryAdsFirstSlot,
  androidHistoryAdsInterval,
  historyAdsEarliestLegalNoticeDate,
} from '../remoteValues';
import type { AdCardItem, HistoryFriendCardItem, HistoryItem, MomentItem } from './historyItems';

const FRIEND_CARD: HistoryFriendCardItem = {
  type: 'history_friend_card',
  canonical_uid: 'history_friend_card',
};
const HISTORY_FRIEND_CARD_POSITION_INDEX = 3;

/** Only who has signed up since the terms speak of ads gets any. */
export function isUserEligibleForAds(user: Pick<AuthUser, 'creationTime'> | null): boolean {
  if (!user?.creationTime) return false;
  return parseIsoDate(user.creationTime).toSeconds() >= historyAdsEarliestLegalNoticeDate();
}

/** After how many moments ads may stand in a feed of `count` moments. */
export function generateAdInitialPositions(count: number): number[] {
  const first = androidHistoryAdsFirstSlot();
  const interval = androidHistoryAdsInterval();
  if (first <= 0 || interval <= 0 || first > count) return [];
  return Array.from({ length: Math.floor((count - first) / interval) + 1 }, (_, n) => first + n * interval);
}

/**
 * The ads of a feed that now has `count` moments. Those that it had before stay the same, since each has
 * loaded something to show.
 */
export function extendAdCards(ads: readonly AdCardItem[], count: number): readonly AdCardItem[] {
  const added = generateAdInitialPositions(count).filter(
    (position) => position < count && !ads.some(({ initialPosition }) => initialPosition === position),
  );
  if (added.length === 0) return ads;
  return [
    ...ads,
    ...added.map(
      (initialPosition): AdCardItem => ({
        type: 'nimbus_ad_card',
        canonical_uid: `ad_card_${initialPosition}`,
        initialPosition,
      }),
    ),
  ];
}

interface Cards {
  showsFriendCard: boolean;
  ads: readonly AdCardItem[];
}

/** The pages of the feed: the moments with the cards among them. A single moment stays alone. */
export function placeCards(
  moments: readonly MomentItem[],
  { showsFriendCard, ads }: Cards,
): readonly HistoryItem[] {
  if (moments.length <= 1 || (!showsFriendCard && ads.length === 0)) return moments;
  const items: HistoryItem[] = [...moments];
  if (showsFriendCard) items.splice(HISTORY_FRIEND_CARD_POSITION_INDEX, 0, FRIEND_CARD);
  // From the last one on, so that none moves another from its place.
  for (const ad of [...ads].sort((a, b) => b.initialPosition - a.initialPosition)) {
    items.splice(ad.initialPosition, 0, ad);
  }
  return items;
}
