/*
 * Pages through the received moments in a list whose position and the store's currentMomentIndex
 * follow each other. A drag sets isMoving; when the list comes to rest, settle turns the offset
 * into an index, stores it and reports the moment as seen. The other way round, useListPosition
 * jumps to the stored index when that or the items change, unless a drag is going on.
 * useGridAction gives the grid button an action that starts from the page in view, which can be
 * ahead of the stored index during a scroll.
 */
import { DateTime } from 'luxon';
import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { getVideoCdnDownloadUrl } from '../core/cdn';
import { useContacts } from '../friends/ContactsProvider';
import { createdAtString } from '../i18n/dateLabels';
import { getItemKey } from '../moments/getItemKey';
import { getMomentKey } from '../moments/getMomentKey';
import { HistoryCell } from '../moments/HistoryCell';
import { useHistory } from '../moments/HistoryProvider';
import { useHistoryStackProvider } from '../moments/HistoryStackProvider';
import { type HistoryItem, isNonMomentHistoryCard } from '../moments/historyItems';
import { useScrollAtRest } from '../native/scrollAtRest';
import {
  useHistoryGalleryActionRef,
  useReplyBylineFade,
  useSetHistoryButtonsDisabled,
} from '../navigation/HomeTabsChrome';
import { NAV_BAR_RESERVED_HEIGHT, REACTION_BAR_NAV_GAP } from '../navigation/navBarMetrics';
import { useCurrentScreen } from '../navigation/ScreenProvider';
import { logNavigationEntryPointTapped } from '../telemetry/events/app';
import { logOpenedHistoryGrid } from '../telemetry/events/moments';
import { useDimensions } from '../ui/useDimensions';
import { EmptyState } from './EmptyState';
import { getPictureUrl } from './getPictureUrl';
import { reportSeenMoment } from './reportSeenMoment';
import { useFetchOlderMoments, useIsFetchingOlderMoments } from './useOlderMoments';
import { usePreloadNeighbours } from './usePreloadNeighbours';
import { useZoomTransition } from './useZoomTransition';

const REACTION_BAR_HEIGHT = 56;
/** Long enough for the home pager to have left the history. */
const OUT_OF_SIGHT = 800;

/** The received moments, one on each page, newest first. */
export const History = memo(function History() {
  const history = useHistory();
  const { historyItems, currentMomentIndex, setCurrentMomentIndex, historyDispatchV2: dispatch } = history;
  const { appHeight, insets } = useDimensions();
  const { contacts } = useContacts();
  const { isDragging } = useHistoryStackProvider();
  const replyBylineFade = useReplyBylineFade();
  const fetchOlderMoments = useFetchOlderMoments();
  const isFetching = useIsFetchingOlderMoments();
  const now = useMinute();
  // A ref and not state: a drag needn't draw the list again, and the callbacks read the value of
  // the moment in which they run.
  const isMoving = useRef(false);
  /** The page in view, also while the list still moves. */
  const pageInView = useRef(currentMomentIndex);

  useGridAction(pageInView);
  useListPosition(isMoving);
  usePreloadNeighbours(historyItems, currentMomentIndex);

  const settle = (offset: number) => {
    // A jump by code comes to rest as well, but nobody has turned a page.
    if (!isMoving.current) return;
    // While this is true, useListPosition moves nothing. Left standing after a drag, it would
    // block later jumps by code as well.
    isMoving.current = false;
    if (isDragging) isDragging.value = false;
    history.clearMissedMomentsCount();
    history.advanceCatchUpLastSeen();
    // Rounding evens out an offset that isn't quite on a page: with pages 800 high, 1599.6 still
    // gives page 2.
    const index = Math.round(offset / appHeight);
    setCurrentMomentIndex(index);
    const moment = historyItems[index];
    if (moment && !isNonMomentHistoryCard(moment)) reportSeenMoment({ moment, source: 'history', dispatch });
  };
  const paging = useScrollAtRest({
    snapInterval: appHeight,
    onDragStart() {
      isMoving.current = true;
      if (isDragging) isDragging.value = true;
    },
    onRest: ({ y }) => settle(y),
  });

  const bottomReserve = insets.bottom + NAV_BAR_RESERVED_HEIGHT + REACTION_BAR_NAV_GAP + REACTION_BAR_HEIGHT;
  // The video address is overridden only for a moment that has both a canonical_uid and a
  // video_url; otherwise the cell gets no override.
  const renderPage = ({ item, index }: { item: HistoryItem; index: number }) =>
    isNonMomentHistoryCard(item) ? null : (
      <HistoryCell
        item={item}
        index={index}
        createdAt={createdAtString(DateTime.fromSeconds(item.date.seconds), now)}
        thumbnailUrlOverride={getPictureUrl(item)}
        videoUrlOverride={
          item.canonical_uid && item.video_url ? getVideoCdnDownloadUrl(item.video_url) : undefined
        }
        friends={history.friends}
        contacts={contacts}
        currentMomentIndex={currentMomentIndex}
        replyBylineFade={replyBylineFade}
        bottomReserve={bottomReserve}
      />
    );

  return (
    <FlatList
      {...paging}
      ref={history.historyFlatListRef}
      onScroll={({ nativeEvent }) => {
        // Follows the scroll itself, while the store learns of the page only at rest. Past the
        // half, the next page counts: with pages 800 high, an offset of 1300 gives 1.625 and so
        // page 2.
        pageInView.current = Math.round(nativeEvent.contentOffset.y / appHeight);
      }}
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
  );
});

/** The present time, anew with each minute. */
function useMinute() {
  const [now, setNow] = useState(() => DateTime.now());
  useEffect(() => {
    // Each tick draws the pages again with fresh date labels. The minute runs from the mount, not
    // from the full minute of the clock.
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
      // Asked when the jump runs and not when it is planned, since a drag can begin during the
      // delay below.
      if (isMoving.current) return;
      // Comes to rest without isMoving being set, so settle ignores it. Index 3 with pages 800
      // high lands at 2400.
      historyFlatListRef.current?.scrollToOffset({ offset: currentMomentIndex * appHeight, animated: false });
    };
    // In a layout effect the jump comes before the next paint, so the wrong page isn't seen first.
    // On the way to the camera it waits instead, so that the pages don't shift while they are
    // still in sight; a change in the meantime starts the wait anew.
    if (!isLeaving) return jump();
    const timer = setTimeout(jump, OUT_OF_SIGHT);
    return () => clearTimeout(timer);
  }, [historyItems, currentMomentIndex, isLeaving, appHeight, historyFlatListRef, isMoving]);
}

/** Gives the floating grid button its work, and takes it away where there is no moment to fly into the grid. */
function useGridAction(pageInView: { current: number }) {
  const { setCurrentScreen } = useCurrentScreen();
  const { historyItems, currentMomentIndex, setCurrentMomentIndex } = useHistory();
  const actionRef = useHistoryGalleryActionRef();
  const setButtonsDisabled = useSetHistoryButtonsDisabled();
  const zoom = useZoomTransition();
  const hasMoment = getMoment(historyItems[currentMomentIndex]) !== undefined;

  // Goes by the stored index, so the buttons change when a page has come to rest and not during
  // the scroll.
  useEffect(() => setButtonsDisabled(!hasMoment), [setButtonsDisabled, hasMoment]);
  // Has no dependency list on purpose: the action is replaced after each render and so works with
  // the present items and zoom.
  useEffect(() => {
    actionRef.current = () => {
      // A tap during a running zoom is dropped before anything is logged or stored.
      if (zoom.isBusy()) return;
      logOpenedHistoryGrid();
      logNavigationEntryPointTapped('grid_toggle');
      // The button can be tapped while the list still moves, when the store holds the page that
      // the scroll began on. Storing the page in view makes both agree.
      setCurrentMomentIndex(pageInView.current);
      const moment = getMoment(historyItems[pageInView.current]);
      const onReady = () => setCurrentScreen('gallery');
      // With a moment, the change of screen is left to the zoom as its onReady; without one there
      // is nothing to wait for.
      if (moment) zoom.close({ key: getMomentKey(moment), uri: getPictureUrl(moment), onReady });
      else onReady();
    };
  });
}

const getMoment = (item: HistoryItem | undefined) =>
  item && !isNonMomentHistoryCard(item) ? item : undefined;

const styles = StyleSheet.create({ list: { flex: 1 } });
