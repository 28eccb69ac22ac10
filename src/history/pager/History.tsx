import { DateTime } from 'luxon';
import { memo, Suspense, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { lazyPart } from '../../core/lazyPart';
import { useAppState } from '../../core/useAppState';
import { HistoryFriendCard } from '../../friends/suggestions/HistoryFriendCard';
import { createdAtString } from '../../i18n/dateLabels';
import { getVideoCdnDownloadUrl } from '../../media/cdn';
import { getPictureUrl } from '../../media/getPictureUrl';
import type { ActiveReactionsToPlay } from '../../moments/activity/ReactionReplay';
import { reportSeenMoment } from '../../moments/activity/reportSeenMoment';
import { HistoryCell } from '../../moments/cell/HistoryCell';
import { getItemKey } from '../../moments/feed/getItemKey';
import { getMomentKey } from '../../moments/feed/getMomentKey';
import {
  type HistoryItem,
  isHistoryFriendCard,
  isNonMomentHistoryCard,
  type MomentItem,
} from '../../moments/feed/historyItems';
import { useHistoryStackProvider } from '../../moments/HistoryStackProvider';
import { REACTION_BAR_HEIGHT } from '../../moments/reply/SendReaction';
import { useHistory } from '../../moments/store/HistoryProvider';
import { useScrollAtRest } from '../../native/scrollAtRest';
import {
  useHistoryGalleryActionRef,
  useReplyBylineFade,
  useSetHistoryButtonsDisabled,
} from '../../navigation/HomeTabsChrome';
import { NAV_BAR_RESERVED_HEIGHT, REACTION_BAR_NAV_GAP } from '../../navigation/navBarMetrics';
import { useCurrentScreen, useGoToHomePlace } from '../../navigation/ScreenProvider';
import { useContacts } from '../../people/contacts/ContactsProvider';
import { ReactionEmitter } from '../../reactions/burst/ReactionEmitter';
import {
  type PlayReactionsParams,
  type ReactionEmitterHandle,
  useReactions,
} from '../../reactions/ReactionsProvider';
import { useCurrentUser } from '../../session/CurrentUserProvider';
import { logNavigationEntryPointTapped } from '../../telemetry/events/app';
import { logHistoryFriendCardShown, logOpenedHistoryGrid } from '../../telemetry/events/moments';
import { setHasZoomedHistory } from '../../telemetry/userProperties';
import { PageBoundary } from '../../ui/PageBoundary';
import { useDimensions } from '../../ui/useDimensions';
import { useZoomGesture } from '../zoom/useZoomGesture';
import { useZoomTransition } from '../zoom/useZoomTransition';
import { EmptyState } from './EmptyState';
import { MomentControls } from './MomentControls';
import { useFetchOlderMoments, useIsFetchingOlderMoments } from './useOlderMoments';
import { usePreloadNeighbours } from './usePreloadNeighbours';

// Few people get any.
const NimbusAdCell = lazyPart(async () => (await import('../ads/NimbusAdCell')).NimbusAdCell);

/** Long enough for the home pager to have left the history. */
const OUT_OF_SIGHT = 800;
/** How many pages away a video is made ready. */
const NEAR = 2;

/** The received moments, one on each page, newest first. */
export const History = memo(function History() {
  const history = useHistory();
  const { historyItems, currentMomentIndex, setCurrentMomentIndex, historyDispatchV2: dispatch } = history;
  const { appHeight, insets } = useDimensions();
  const { contacts } = useContacts();
  const { isDragging, scrollToHistory } = useHistoryStackProvider();
  const { currentUser } = useCurrentUser();
  const replyBylineFade = useReplyBylineFade();
  const fetchOlderMoments = useFetchOlderMoments();
  const isFetching = useIsFetchingOlderMoments();
  const now = useMinute();
  const captionFade = useCaptionFade();
  const { currentScreen } = useCurrentScreen();
  const isAppInFront = useAppState() === 'active';
  const isMoving = useRef(false);
  const { emitter, playReactions, endAnimation } = useEmitter();
  const [activeReactionsToPlay, setActiveReactionsToPlay] = useState<ActiveReactionsToPlay | null>(null);

  useGridAction();
  useListPosition(isMoving);
  usePreloadNeighbours(historyItems, currentMomentIndex);

  // While the page still moves, since people already act on what they see: the menu and the grid ask for it.
  const turnTo = (offset: number) => {
    const index = Math.round(offset / appHeight);
    // A jump by code scrolls as well, but nobody has turned a page.
    if (isMoving.current && index in historyItems) setCurrentMomentIndex(index);
    return index;
  };
  const settle = (offset: number) => {
    if (!isMoving.current) return;
    const moment = historyItems[turnTo(offset)];
    isMoving.current = false;
    history.setPageTurning(false);
    if (isDragging) isDragging.value = false;
    history.clearMissedMomentsCount();
    history.advanceCatchUpLastSeen();
    if (!moment) return;
    if (!isNonMomentHistoryCard(moment)) reportSeenMoment({ moment, source: 'history', dispatch });
    else if (isHistoryFriendCard(moment)) {
      history.historyFriendCard.onViewedCard();
      logHistoryFriendCardShown();
    }
  };
  const paging = useScrollAtRest({
    snapInterval: appHeight,
    onDragStart() {
      isMoving.current = true;
      history.setPageTurning(true);
      if (isDragging) isDragging.value = true;
    },
    onRest: ({ y }) => settle(y),
  });

  const current = historyItems[currentMomentIndex];
  const { gesture, isZoomActive, zoom } = useZoomGesture({
    momentKey: current && getItemKey(current),
    isFirstPage: currentMomentIndex === 0,
    onSnapBack() {
      if (currentUser?.uid) setHasZoomedHistory(true);
      // Whoever swipes on at once, to the camera or the next photo, is not to be drawn back.
      if (isDragging?.value || currentScreen !== 'history') return;
      if (currentMomentIndex === 0) scrollToHistory();
      const offset = currentMomentIndex * appHeight;
      history.historyFlatListRef.current?.scrollToOffset({ offset, animated: true });
    },
  });

  const bottomReserve = insets.bottom + NAV_BAR_RESERVED_HEIGHT + REACTION_BAR_NAV_GAP + REACTION_BAR_HEIGHT;
  const isOpen = currentScreen === 'history';
  const renderPage = ({ item, index }: { item: HistoryItem; index: number }) => (
    <PageBoundary name="HistoryPage" content={item} style={{ flex: 0, height: appHeight }}>
      {isHistoryFriendCard(item) ? (
        <HistoryFriendCard {...history.historyFriendCard} />
      ) : isNonMomentHistoryCard(item) ? (
        <Suspense>
          <NimbusAdCell index={index} />
        </Suspense>
      ) : (
        <HistoryCell
          item={item}
          createdAt={createdAtString(DateTime.fromSeconds(item.date.seconds), now)}
          thumbnailUrlOverride={getPictureUrl(item)}
          videoUrlOverride={
            item.canonical_uid && item.video_url ? getVideoCdnDownloadUrl(item.video_url) : undefined
          }
          friends={history.friends}
          contacts={contacts}
          isInView={isAppInFront && isOpen && index === currentMomentIndex}
          isZoomable={index === currentMomentIndex}
          zoom={zoom}
          // A photo has nothing to play, and isn't drawn again for what it doesn't show.
          isNear={hasVideo(item) && isAppInFront && Math.abs(index - currentMomentIndex) <= NEAR}
          // The newest one is to be in motion already when somebody comes down from the camera.
          shouldVideoPlay={hasVideo(item) && (isOpen || (index === 0 && currentScreen !== 'capture'))}
          captionFade={captionFade}
          replyBylineFade={replyBylineFade}
          bottomReserve={bottomReserve}
          playReactions={playReactions}
          setActiveReactionsToPlay={setActiveReactionsToPlay}
        />
      )}
    </PageBoundary>
  );

  return (
    <>
      <GestureDetector gesture={gesture} touchAction="pan-y">
        <FlatList
          {...paging}
          scrollEnabled={!isZoomActive}
          ref={history.historyFlatListRef}
          onScroll={({ nativeEvent }) => turnTo(nativeEvent.contentOffset.y)}
          scrollEventThrottle={16}
          data={historyItems}
          renderItem={renderPage}
          keyExtractor={getItemKey}
          getItemLayout={(_, index) => ({ length: appHeight, offset: appHeight * index, index })}
          initialNumToRender={1}
          windowSize={15}
          removeClippedSubviews
          maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
          nestedScrollEnabled
          bounces={false}
          overScrollMode="never"
          showsVerticalScrollIndicator={false}
          onEndReachedThreshold={7}
          onEndReached={isFetching ? undefined : fetchOlderMoments}
          ListEmptyComponent={isFetching ? null : EmptyState}
          style={styles.list}
        />
      </GestureDetector>
      <ReactionEmitter ref={emitter} onAnimationFinished={endAnimation} />
      <MomentControls
        emitter={emitter}
        playReactions={playReactions}
        activeReactionsToPlay={activeReactionsToPlay}
      />
    </>
  );
});

const hasVideo = (item: MomentItem) => Boolean(item.video_url);

/** The present time, anew with each minute. */
function useMinute() {
  const [now, setNow] = useState(() => DateTime.now());
  useEffect(() => {
    const timer = setInterval(() => setNow(DateTime.now()), 60_000);
    return () => clearInterval(timer);
  }, []);
  return now;
}

/** Keeps the list on the current moment, whoever changes either, except under a moving finger. */
function useListPosition(isMoving: { current: boolean }) {
  const { currentScreen } = useCurrentScreen();
  const { historyItems, currentMomentIndex, historyFlatListRef } = useHistory();
  const { appHeight } = useDimensions();
  const isLeaving = currentScreen === 'camera';

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the items moves the pages.
  useLayoutEffect(() => {
    const jump = () => {
      if (isMoving.current) return;
      historyFlatListRef.current?.scrollToOffset({ offset: currentMomentIndex * appHeight, animated: false });
    };
    if (!isLeaving) return jump();
    const timer = setTimeout(jump, OUT_OF_SIGHT);
    return () => clearTimeout(timer);
  }, [historyItems, currentMomentIndex, isLeaving, appHeight, historyFlatListRef, isMoving]);
}

/** Gives the floating grid button its work, and takes it away where there is no moment to fly into the grid. */
function useGridAction() {
  const goTo = useGoToHomePlace();
  const { historyItems, currentMomentIndex } = useHistory();
  const actionRef = useHistoryGalleryActionRef();
  const setButtonsDisabled = useSetHistoryButtonsDisabled();
  const zoom = useZoomTransition();
  const item = historyItems[currentMomentIndex];
  const moment = item && !isNonMomentHistoryCard(item) ? item : undefined;

  useEffect(() => setButtonsDisabled(!moment), [setButtonsDisabled, moment]);
  useEffect(() => {
    actionRef.current = () => {
      if (zoom.isBusy()) return;
      logOpenedHistoryGrid();
      logNavigationEntryPointTapped('grid_toggle');
      const onReady = () => goTo('gallery');
      if (moment) zoom.close({ key: getMomentKey(moment), uri: getPictureUrl(moment), onReady });
      else onReady();
    };
  });
}

/** The layer of flying emoji over the pages. */
function useEmitter() {
  const emitter = useRef<ReactionEmitterHandle>(null);
  const playReactions = useReactions((reactions) => reactions.playReactions);
  const setAnimationPlaying = useReactions((reactions) => reactions.setAnimationPlaying);
  return {
    emitter,
    playReactions: useCallback(
      (params: PlayReactionsParams) => playReactions({ emitterRef: emitter, params }),
      [playReactions],
    ),
    endAnimation: useCallback(() => setAnimationPlaying(false), [setAnimationPlaying]),
  };
}

/** Captions stay away until the pager is open, and are gone before a picture flies from it. */
function useCaptionFade() {
  const { currentScreen } = useCurrentScreen();
  const fade = useSharedValue(0);
  useEffect(() => {
    if (currentScreen === 'gallery') fade.value = withTiming(0);
    if (currentScreen === 'history') fade.value = withDelay(500, withTiming(1));
  }, [currentScreen, fade]);
  return fade;
}

const styles = StyleSheet.create({ list: { flex: 1 } });
