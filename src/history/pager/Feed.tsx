/*
 * Shows the history as a vertical list of full-height pages and keeps the store's current index in
 * step with a finger's scrolling. A drag start opens a turn by setting isMoving, scroll events
 * move the index while it lasts, and coming to rest closes it and reports what is now shown.
 * Scrolls begun by code pass through the same handlers but change nothing while isMoving is false.
 * FeedWatcher shares that ref and works the other way, moving the list when the index changes.
 */
import { memo, useCallback, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { reportSeenMoment } from '../../moments/activity/reportSeenMoment';
import { getItemKey } from '../../moments/feed/getItemKey';
import {
  type HistoryItem,
  isHistoryFriendCard,
  isNonMomentHistoryCard,
} from '../../moments/feed/historyItems';
import { useHistoryStackProvider } from '../../moments/HistoryStackProvider';
import { useHistoryGetter, useHistorySelector } from '../../moments/store/HistoryProvider';
import { useScrollAtRest } from '../../native/scrollAtRest';
import { useGetCurrentScreen } from '../../navigation/ScreenProvider';
import { logHistoryFriendCardShown } from '../../telemetry/events/moments';
import { setHasZoomedHistory } from '../../telemetry/userProperties';
import { useDimensions } from '../../ui/useDimensions';
import { useZoom, ZoomGesture } from '../zoom/ZoomGesture';
import { EmptyState } from './EmptyState';
import { FeedPage, type FeedPageSurroundings } from './FeedPage';
import { FeedWatcher } from './FeedWatcher';
import { useFetchOlderMoments, useIsFetchingOlderMoments } from './useOlderMoments';

type Props = Pick<FeedPageSurroundings, 'playReactions'>;

/** The pages themselves. Whatever changes with the page in view is read by those that show it. */
export const Feed = memo(function Feed({ playReactions }: Props) {
  const historyItems = useHistorySelector((history) => history.historyItems);
  const historyFlatListRef = useHistorySelector((history) => history.historyFlatListRef);
  const getHistory = useHistoryGetter();
  const getCurrentScreen = useGetCurrentScreen();
  const { isDragging, scrollToHistory } = useHistoryStackProvider();
  const { appHeight } = useDimensions();
  const [isZoomActive, setZoomActive] = useState(false);
  const zoom = useZoom();
  const captionFade = useSharedValue(0);
  // A ref, so that starting and ending a turn redraws nothing by itself. FeedWatcher reads the
  // same one to leave the list alone under a finger.
  const isMoving = useRef(false);

  // While the page still moves, since people already act on what they see: the menu and the grid ask for it.
  const turnTo = (offset: number) => {
    const { historyItems, setCurrentMomentIndex } = getHistory();
    // Rounds to the nearer page: at a height of 800, offset 1100 is 1.375 and gives page 1, while
    // 1300 is 1.625 and gives page 2. The result can lie outside the list, for one when it is
    // empty, hence the check before it is stored.
    const index = Math.round(offset / appHeight);
    // A jump by code scrolls as well, but nobody has turned a page.
    if (isMoving.current && index in historyItems) setCurrentMomentIndex(index);
    return historyItems[index];
  };
  const settle = (offset: number) => {
    if (!isMoving.current) return;
    // Has to come before isMoving is cleared, as turnTo stores the index only during a turn.
    const moment = turnTo(offset);
    isMoving.current = false;
    const history = getHistory();
    history.setPageTurning(false);
    if (isDragging) isDragging.value = false;
    if (!moment) return;
    if (!isNonMomentHistoryCard(moment)) {
      reportSeenMoment({ moment, source: 'history', dispatch: history.historyDispatchV2 });
    } else if (isHistoryFriendCard(moment)) {
      history.historyFriendCard.onViewedCard();
      logHistoryFriendCardShown();
    }
  };
  const paging = useScrollAtRest({
    snapInterval: appHeight,
    onDragStart() {
      isMoving.current = true;
      getHistory().setPageTurning(true);
      if (isDragging) isDragging.value = true;
    },
    onRest: ({ y }) => settle(y),
  });

  const returnToPage = () => {
    setHasZoomedHistory(true);
    // Whoever swipes on at once, to the camera or the next photo, is not to be drawn back.
    if (isDragging?.value || getCurrentScreen() !== 'history') return;
    const { currentMomentIndex } = getHistory();
    if (currentMomentIndex === 0) scrollToHistory();
    historyFlatListRef.current?.scrollToOffset({ offset: currentMomentIndex * appHeight, animated: true });
  };

  // Keeps its identity when a zoom starts or ends, which sets state here, so the list isn't given
  // a new renderer for it.
  const renderPage = useCallback(
    ({ item, index }: { item: HistoryItem; index: number }) => (
      <FeedPage
        item={item}
        index={index}
        zoom={zoom}
        captionFade={captionFade}
        playReactions={playReactions}
      />
    ),
    [zoom, captionFade, playReactions],
  );

  // Each page is appHeight tall, so the list can place page 3 at 2400 for a height of 800 without
  // measuring. Snapping, rounding and the jumps by code rely on the same height and must change
  // together with it. Scrolling is off during a zoom, so that the gesture doesn't also turn the
  // page.
  return (
    <>
      <ZoomGesture zoom={zoom} setZoomActive={setZoomActive} onSnapBack={returnToPage}>
        <FlatList
          {...paging}
          scrollEnabled={!isZoomActive}
          ref={historyFlatListRef}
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
          onEndReached={useFetchOlderMoments()}
          ListEmptyComponent={EmptyFeed}
          style={styles.list}
        />
      </ZoomGesture>
      <FeedWatcher isMoving={isMoving} captionFade={captionFade} />
    </>
  );
});

/**
 * An empty list may only mean that older moments are still on their way, so the empty screen waits
 * until no fetch is running.
 */
const EmptyFeed = () => (useIsFetchingOlderMoments() ? null : <EmptyState />);

const styles = StyleSheet.create({ list: { flex: 1 } });
