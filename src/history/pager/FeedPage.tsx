/*
 * Draws one entry of the history as a full-height page: a friend card, an ad or a moment. A moment
 * page works out from the store's current index, the screen shown and whether the app is in front
 * how active it should be, and hands that on as flags for nearness, playing and being in view. The
 * index is subscribed to through booleans, so a page turn redraws a page only when its own answer
 * changes.
 */
import { useSetAtom } from 'jotai';
import { DateTime } from 'luxon';
import { memo, Suspense, useMemo, useSyncExternalStore } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import { lazyPart } from '../../core/lazyPart';
import { onTimePassed } from '../../core/onTimePassed';
import { useIsAppInFront } from '../../core/useAppState';
import { HistoryFriendCard } from '../../friends/suggestions/HistoryFriendCard';
import { createdAtString } from '../../i18n/dateLabels';
import { getVideoCdnDownloadUrl } from '../../media/cdn';
import { getPictureUrl } from '../../media/getPictureUrl';
import { HistoryCell, type HistoryCellProps, PageInViewContext } from '../../moments/cell/HistoryCell';
import {
  type HistoryItem,
  isHistoryFriendCard,
  isNonMomentHistoryCard,
  type MomentItem,
} from '../../moments/feed/historyItems';
import { REACTION_BAR_HEIGHT } from '../../moments/reply/SendReaction';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import { useReplyBylineFade } from '../../navigation/HomeTabsChrome';
import { NAV_BAR_RESERVED_HEIGHT, REACTION_BAR_NAV_GAP } from '../../navigation/navBarMetrics';
import { type CurrentScreen, useIsCurrentScreen } from '../../navigation/ScreenProvider';
import { useContacts } from '../../people/contacts/ContactsProvider';
import { PageBoundary } from '../../ui/PageBoundary';
import { useDimensions } from '../../ui/useDimensions';
import { activeReactionsToPlayAtom } from '../activity/activeReactions';

// Few people get any.
const NimbusAdCell = lazyPart(async () => (await import('../ads/NimbusAdCell')).NimbusAdCell);

/** What all pages have in common. */
export interface FeedPageSurroundings extends Pick<HistoryCellProps, 'zoom' | 'playReactions'> {
  /**
   * A shared value, so fading the captions needs no render of the pages.
   */
  captionFade: SharedValue<number>;
}

/**
 * Generic so that MomentPage can ask for a MomentItem, which FeedPage has made sure of by ruling
 * out the cards.
 */
interface Props<Item extends HistoryItem> extends FeedPageSurroundings {
  item: Item;
  index: number;
}

/** A page reads for itself what concerns it alone: turning to the next one draws only these two again. */
export const FeedPage = memo(function FeedPage(props: Props<HistoryItem>) {
  const { item, index } = props;
  const { appHeight } = useDimensions();
  return (
    <PageBoundary name="FeedPage" content={item} style={{ flex: 0, height: appHeight }}>
      {isHistoryFriendCard(item) ? (
        <FriendCardPage />
      ) : isNonMomentHistoryCard(item) ? (
        <Suspense>
          <NimbusAdCell index={index} />
        </Suspense>
      ) : (
        <MomentPage {...props} item={item} />
      )}
    </PageBoundary>
  );
});

/**
 * A component of its own, so that the subscription to the card's state exists only on the page
 * that shows it.
 */
const FriendCardPage = () => (
  <HistoryFriendCard {...useHistorySelector(({ historyFriendCard }) => historyFriendCard)} />
);

/** How many pages away a video is made ready. */
const NEAR = 2;

function MomentPage({ item, index, ...surroundings }: Props<MomentItem>) {
  const hasVideo = Boolean(item.video_url);
  const isCurrent = useHistorySelector(({ currentMomentIndex }) => currentMomentIndex === index);
  // All others stay as they are when the history opens.
  const isOpen = useIsCurrentScreen(...(isCurrent ? OPEN : NOWHERE));
  // With page 5 in view, videos on pages 3 to 7 are near. Photos answer false at any distance and
  // so aren't redrawn as that window moves.
  const isNear = useHistorySelector(
    ({ currentMomentIndex }) => hasVideo && Math.abs(index - currentMomentIndex) <= NEAR,
  );
  // A video on page 0 gets camera and history while it is current, and camera alone once turned
  // away from. Page 3 gets history while current and an empty list otherwise, as photos do at any
  // index.
  const shouldVideoPlay = useIsCurrentScreen(...(hasVideo ? getScreensOfMotion(isCurrent, index) : NOWHERE));
  const isAppInFront = useIsAppInFront({ matters: isOpen || isNear });
  const isInView = isOpen && isAppInFront;
  // A context value made anew at each render would redraw its readers each time. isZoomable
  // follows the index alone, whereas isInView also needs the history open and the app in front.
  const pageInView = useMemo(() => ({ isZoomable: isCurrent, isInView }), [isCurrent, isInView]);
  return (
    <PageInViewContext value={pageInView}>
      <HistoryCell
        {...surroundings}
        item={item}
        createdAt={useAge(item)}
        thumbnailUrlOverride={getPictureUrl(item)}
        videoUrlOverride={
          item.canonical_uid && item.video_url ? getVideoCdnDownloadUrl(item.video_url) : undefined
        }
        friends={useHistorySelector(({ friends }) => friends)}
        contacts={useContacts().contacts}
        isNear={isNear && isAppInFront}
        shouldVideoPlay={shouldVideoPlay}
        replyBylineFade={useReplyBylineFade()}
        setActiveReactionsToPlay={useSetAtom(activeReactionsToPlayAtom)}
        bottomReserve={
          useDimensions().insets.bottom + NAV_BAR_RESERVED_HEIGHT + REACTION_BAR_NAV_GAP + REACTION_BAR_HEIGHT
        }
      />
    </PageInViewContext>
  );
}

/**
 * Both are spread into useIsCurrentScreen as arguments. The empty list names no screen, which lets
 * the hook be called at every render instead of conditionally.
 */
const OPEN: CurrentScreen[] = ['history'];
const NOWHERE: CurrentScreen[] = [];

/** The newest one is to be in motion already when somebody comes down from the camera. */
const getScreensOfMotion = (isCurrent: boolean, index: number): CurrentScreen[] => [
  ...(index === 0 ? (['camera'] as const) : NOWHERE),
  ...(isCurrent ? OPEN : NOWHERE),
];

/** How long ago the moment was sent, as text. It grows older while somebody looks at it. */
const useAge = ({ date }: MomentItem) =>
  useSyncExternalStore(onTimePassed, () =>
    createdAtString(DateTime.fromSeconds(date.seconds), DateTime.now()),
  );
