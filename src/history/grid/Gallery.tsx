/*
 * Shows the received moments as a scrolling grid and leads from a cell to the same moment in the
 * feed. The two views share the history's current index: pressing a cell sets it before the zoom
 * starts, and when the grid opens again it is read back to scroll that moment into view. Older
 * moments are fetched as the reader nears the end. A remote value picks between two list
 * components, which take the same props.
 */
import { FlashList } from '@shopify/flash-list';
import { memo, useCallback, useLayoutEffect, useRef } from 'react';
import {
  ActivityIndicator,
  FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
} from 'react-native';
import { t } from '../../i18n/t';
import { getPictureUrl } from '../../media/getPictureUrl';
import { reportSeenMoment } from '../../moments/activity/reportSeenMoment';
import { findItem } from '../../moments/feed/feedPlace';
import { getMomentKey } from '../../moments/feed/getMomentKey';
import type { MomentItem } from '../../moments/feed/historyItems';
import { useHistoryGetter, useHistorySelector } from '../../moments/store/HistoryProvider';
import { preloadImages } from '../../native/CachedImage';
import { useGoToHomePlace, useIsCurrentScreen } from '../../navigation/ScreenProvider';
import { logOpenedMomentFromGrid } from '../../telemetry/events/moments';
import { CellBoundary } from '../../ui/CellBoundary';
import { colors } from '../../ui/colors';
import { useDimensions } from '../../ui/useDimensions';
import { EmptyState } from '../pager/EmptyState';
import { useFetchOlderMoments, useIsFetchingOlderMoments } from '../pager/useOlderMoments';
import {
  androidGalleryFlashListEnabled,
  androidGalleryInitialNum,
  androidGalleryWindowSize,
} from '../remoteValues';
import { useZoomTransition } from '../zoom/useZoomTransition';
import { GalleryCell } from './GalleryCell';
import { COLUMNS, getRevealingOffset } from './galleryLayout';

/** All received moments in three columns. */
export const Gallery = memo(function Gallery() {
  const moments = useHistorySelector((history) => history.moments);
  const { appHeight, appWidth, headerHeight, insets } = useDimensions();
  const fetchOlderMoments = useFetchOlderMoments();
  const isFetching = useIsFetchingOlderMoments();
  const openMoment = useOpenMoment();
  const room = { top: headerHeight + insets.top + 20, bottom: insets.bottom + 100 };
  const list = useRef<GridHandle>(null);
  // Kept in a ref because it changes with every scroll event and is needed only when the grid
  // opens; as state it would redraw the grid all the while.
  const offset = useRef(0);
  const getHistory = useHistoryGetter();
  const isOpen = useIsCurrentScreen('gallery');

  // In time for the picture that flies back into its cell.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the grid opens; then it is its reader's.
  useLayoutEffect(() => {
    // Runs as the grid closes too, when there is nothing to reveal.
    if (!isOpen || !list.current) return;
    const { historyItems, currentMomentIndex } = getHistory();
    // The feed has cards between its moments, the grid has none.
    const index = findItem(moments, historyItems[currentMomentIndex]);
    // The current item may be one of the feed's cards, which has no cell here. The grid then stays
    // where it is.
    if (index < 0) return;
    // With a width of 360, rows are 120 high. On a screen of 800 with `top` at 120, moment 30 is
    // in row 10 and begins at 120 + 1200 = 1320. If the grid is at 0, that is out of sight, and
    // the new offset is 1320 - 340 = 980, which centres the row.
    const revealing = getRevealingOffset({
      index,
      offset: offset.current,
      pitch: appWidth / COLUMNS,
      screenHeight: appHeight,
      header: headerHeight + insets.top,
      ...room,
    });
    // Without animation, since the flying picture needs its cell to be in its final place already.
    if (revealing !== null) list.current.scrollToOffset({ offset: revealing, animated: false });
  }, [isOpen]);

  // Keeps its identity while `openMoment` does, so that a redraw of the grid, such as when
  // fetching starts, doesn't hand the list a new renderer.
  const renderCell = useCallback(
    ({ item }: { item: MomentItem }) => (
      <CellBoundary name="GalleryCell" content={item}>
        <GalleryCell moment={item} onPress={openMoment} />
      </CellBoundary>
    ),
    [openMoment],
  );
  // Holds what both lists understand, so that they can't drift apart; the props that only
  // `FlatList` gets are added below.
  const grid = {
    ref(handle: GridHandle | null) {
      list.current = handle;
    },
    // Feeds the offset used for revealing. Without it, the grid would be judged as if it were
    // still at the top.
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.y;
    },
    data: moments,
    renderItem: renderCell,
    keyExtractor: getMomentKey,
    numColumns: COLUMNS,
    nestedScrollEnabled: true,
    removeClippedSubviews: true,
    showsVerticalScrollIndicator: false,
    onEndReachedThreshold: 3,
    onEndReached: isFetching ? undefined : fetchOlderMoments,
    ListEmptyComponent: isFetching ? null : EmptyState,
    ListFooterComponent: isFetching ? LoadingFooter : null,
    contentContainerStyle:
      moments.length > 0 ? { paddingTop: room.top, paddingBottom: room.bottom } : undefined,
  };
  if (androidGalleryFlashListEnabled()) return <FlashList {...grid} />;
  // Should the list that uses its cells again ever fail on some phones.
  return (
    <FlatList
      {...grid}
      initialNumToRender={androidGalleryInitialNum()}
      windowSize={androidGalleryWindowSize()}
    />
  );
});

/**
 * The one method needed from either list, so a single ref fits both.
 */
interface GridHandle {
  scrollToOffset(target: { offset: number; animated?: boolean }): void;
}

const LoadingFooter = () => (
  <ActivityIndicator
    accessibilityLabel={t('loading')}
    size="large"
    color={colors.WHITE50}
    style={styles.footer}
  />
);

function useOpenMoment() {
  const getHistory = useHistoryGetter();
  const goTo = useGoToHomePlace();
  const zoom = useZoomTransition();
  return useCallback(
    (moment: MomentItem) => {
      // A second tap during a running zoom is dropped before it can move the current index.
      if (zoom.isBusy()) return;
      const { historyItems, setCurrentMomentIndex, historyDispatchV2: dispatch } = getHistory();
      // Positions differ between the two lists: in a feed of moment, card, moment, the second
      // moment is at 2, but at 1 in the grid.
      setCurrentMomentIndex(findItem(historyItems, moment));
      reportSeenMoment({ moment, source: 'gallery', dispatch });
      logOpenedMomentFromGrid();
      const uri = getPictureUrl(moment);
      preloadImages([uri]);
      // The feed is shown only from `onReady`, so the index set above is already in place when it
      // appears.
      zoom.open({ key: getMomentKey(moment), uri, onReady: () => goTo('history') });
    },
    [zoom, getHistory, goTo],
  );
}

const styles = StyleSheet.create({ footer: { marginTop: 20 } });
