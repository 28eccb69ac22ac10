import { useFocusEffect } from '@react-navigation/native';
import { type RefObject, useCallback, useEffect } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import type { HistoryStackHandle } from '../history/HistoryStack';
import { useFriendFilterOpen } from '../history/useFriendFilterOpen';
import { useHistoryGetter } from '../moments/store/HistoryProvider';
import { runAfterInteractions } from '../native/afterInteractions';
import { useScrollAtRest } from '../native/scrollAtRest';
import {
  type HomePage,
  useHomePagerTargetRef,
  useHomeScrollViewRef,
  useScrollToCamera,
  useScrollToHistory,
  useVerticalScrollOffset,
} from '../navigation/HomeTabsChrome';
import { useGetCurrentScreen, useGoToHomePlace } from '../navigation/ScreenProvider';
import { useIsAnySheetOpen } from '../ui/sheets/openSheets';
import { useDimensions } from '../ui/useDimensions';
import { useSnapToNearerPage } from './useSnapToNearerPage';

/** Moves between the camera and the history below it, and keeps the current screen in step. */
export function useHomePager(historyStack: RefObject<HistoryStackHandle | null>) {
  const { appHeight } = useDimensions();
  const getCurrentScreen = useGetCurrentScreen();
  const goTo = useGoToHomePlace();
  const scrollViewRef = useHomeScrollViewRef();
  const scrollToCamera = useScrollToCamera();
  const scrollToHistory = useScrollToHistory();
  const targetRef = useHomePagerTargetRef();
  const verticalScrollOffset = useVerticalScrollOffset();
  const getHistory = useHistoryGetter();
  const isDragging = useSharedValue(false);

  // A page that opens above this one may stop the pager on its way, and a turned phone changes the way.
  useFocusEffect(
    useCallback(() => {
      if (isDragging.value) return;
      const isHistoryOpen = ['history', 'gallery'].includes(getCurrentScreen());
      scrollViewRef.current?.scrollTo({ y: isHistoryOpen ? appHeight : 0, animated: false });
    }, [getCurrentScreen, scrollViewRef, appHeight, isDragging]),
  );
  useReleaseAfterSheets(isDragging);

  useSnapToNearerPage(isDragging, (page) => {
    if (page === 'camera') return scrollToCamera();
    // The grid lies on the history's page, too.
    if (getCurrentScreen() !== 'gallery') return scrollToHistory();
    scrollViewRef.current?.scrollTo({ y: appHeight, animated: true });
  });

  const settleOn = (page: HomePage) => {
    if (page === 'history' && getCurrentScreen() === 'gallery') return;
    goTo(page);
    if (page === 'history' && getHistory().currentMomentIndex === 0)
      historyStack.current?.markFirstMomentAsViewed();
  };
  const paging = useScrollAtRest({
    snapInterval: appHeight,
    onDragStart() {
      isDragging.value = true;
      targetRef.current = null;
    },
    onRest({ y }) {
      isDragging.value = false;
      const page = y > appHeight / 2 ? 'history' : 'camera';
      const target = targetRef.current;
      targetRef.current = null;
      // The end of one movement may be told when code has already begun the next, the way back.
      if (!target || target === page) settleOn(page);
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
