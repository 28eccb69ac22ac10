import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import type { HistoryStackHandle } from '../history/HistoryStack';
import { useFriendFilterOpen } from '../history/useFriendFilterOpen';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { runAfterInteractions } from '../native/afterInteractions';
import { useScrollAtRest } from '../native/scrollAtRest';
import {
  useHomeScrollViewRef,
  useScrollToCamera,
  useVerticalScrollOffset,
} from '../navigation/HomeTabsChrome';
import { useCurrentScreen } from '../navigation/ScreenProvider';
import { useIsAnySheetOpen } from '../ui/sheets/openSheets';
import { useDimensions } from '../ui/useDimensions';
import { type HomePage, useSnapToNearerPage } from './useSnapToNearerPage';

/** Moves between the camera and the history below it, and keeps the current screen in step. */
export function useHomePager(historyStack: RefObject<HistoryStackHandle | null>) {
  const { appHeight } = useDimensions();
  const { currentScreen, goTo } = useCurrentScreen();
  const scrollViewRef = useHomeScrollViewRef();
  const scrollToCamera = useScrollToCamera();
  const verticalScrollOffset = useVerticalScrollOffset();
  const isAtNewestMoment = useHistorySelector(({ currentMomentIndex }) => currentMomentIndex === 0);
  const isDragging = useSharedValue(false);

  const scrollToHistory = useCallback(
    (animated = true) => {
      goTo('history');
      scrollViewRef.current?.scrollTo({ y: appHeight, animated });
    },
    [goTo, scrollViewRef, appHeight],
  );

  // A page that opens above this one may stop the pager on its way, and a turned phone changes the way.
  const isHistoryOpen = useRef(false);
  isHistoryOpen.current = currentScreen === 'history' || currentScreen === 'gallery';
  useFocusEffect(
    useCallback(() => {
      if (isDragging.value) return;
      scrollViewRef.current?.scrollTo({ y: isHistoryOpen.current ? appHeight : 0, animated: false });
    }, [scrollViewRef, appHeight, isDragging]),
  );
  useReleaseAfterSheets(isDragging);

  useSnapToNearerPage(isDragging, (page) => {
    if (page === 'camera') return scrollToCamera();
    // The grid lies on the history's page, too.
    if (currentScreen !== 'gallery') goTo('history');
    scrollViewRef.current?.scrollTo({ y: appHeight, animated: true });
  });

  const settleOn = (page: HomePage) => {
    if (page === 'history' && currentScreen === 'gallery') return;
    goTo(page);
    if (page === 'history' && isAtNewestMoment) historyStack.current?.markFirstMomentAsViewed();
  };
  const paging = useScrollAtRest({
    snapInterval: appHeight,
    onDragStart() {
      isDragging.value = true;
    },
    onRest({ y }) {
      isDragging.value = false;
      settleOn(y > appHeight / 2 ? 'history' : 'camera');
    },
  });
  const onScroll = useAnimatedScrollHandler((event) => {
    verticalScrollOffset.value = event.contentOffset.y;
  });

  return {
    scrollToCamera,
    scrollToHistory,
    isDragging,
    scrollViewProps: { ...paging, ref: scrollViewRef, onScroll, scrollEventThrottle: 1 },
  };
}

/** A sheet that opens under a moving finger keeps the pager from hearing of the drag's end. */
function useReleaseAfterSheets(isDragging: { value: boolean }) {
  const [isFriendFilterOpen] = useFriendFilterOpen();
  const isCovered = useIsAnySheetOpen() || isFriendFilterOpen;
  useEffect(() => {
    if (isCovered) return;
    return runAfterInteractions(() => {
      isDragging.value = false;
    });
  }, [isCovered, isDragging]);
}
