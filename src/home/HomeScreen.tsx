import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Reanimated, {
  FadeIn,
  FadeOut,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Home } from '../camera/Home';
import { HistoryStack, type HistoryStackHandle } from '../history/HistoryStack';
import { useHistorySelector } from '../moments/HistoryProvider';
import { useScrollAtRest } from '../native/scrollAtRest';
import {
  useHistoryZoomOpacity,
  useHomeScrollViewRef,
  useScrollToCamera,
  useVerticalScrollOffset,
} from '../navigation/HomeTabsChrome';
import { useHomeTabsState } from '../navigation/HomeTabsState';
import { HISTORY_ZOOM_DURATION } from '../navigation/navBarMetrics';
import { useCurrentScreen } from '../navigation/ScreenProvider';
import { useTabFadeStyle } from '../navigation/useTabFadeStyle';
import { logOpenedFriends } from '../telemetry/events/friends';
import { useDimensions } from '../ui/useDimensions';
import { HOME_TAB } from './chrome/navTabs';

/** The camera above the history, as one surface that scrolls. */
export function HomeScreen() {
  const { appHeight } = useDimensions();
  const { currentScreen, setCurrentScreen } = useCurrentScreen();
  const scrollViewRef = useHomeScrollViewRef();
  const scrollToCamera = useScrollToCamera();
  const verticalScrollOffset = useVerticalScrollOffset();
  const historyZoomOpacity = useHistoryZoomOpacity();
  const { setFriendsSheetOpen } = useHomeTabsState();
  const isAtNewestMoment = useHistorySelector(({ currentMomentIndex }) => currentMomentIndex === 0);

  const [topLevelScrollEnabled, setTopLevelScrollEnabled] = useState(true);
  const [presentScrollGesture] = useState(() => Gesture.Native());
  const isDragging = useSharedValue(false);
  const uiOpacity = useSharedValue(1);
  const historyStack = useRef<HistoryStackHandle>(null);

  const scrollToHistory = useCallback(
    (animated = true) => {
      setCurrentScreen('history');
      scrollViewRef.current?.scrollTo({ y: appHeight, animated });
    },
    [setCurrentScreen, scrollViewRef, appHeight],
  );
  const presentFriendsSheet = useCallback(
    (silent = false) => {
      if (!silent) logOpenedFriends();
      setFriendsSheetOpen(true);
    },
    [setFriendsSheetOpen],
  );

  const settleOn = (page: 'camera' | 'history') => {
    // The grid lies on the history's page, too.
    if (page === 'history' && currentScreen === 'gallery') return;
    setCurrentScreen(page);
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
  const historyZoomStyle = useAnimatedStyle(() => ({
    opacity: withTiming(historyZoomOpacity.value, { duration: HISTORY_ZOOM_DURATION }),
  }));

  useEffect(() => setCurrentScreen('camera'), [setCurrentScreen]);

  return (
    <Animated.View style={[styles.fill, useTabFadeStyle(HOME_TAB)]}>
      <Reanimated.View entering={FadeIn.delay(200)} exiting={FadeOut} style={{ height: appHeight }}>
        <GestureDetector gesture={presentScrollGesture}>
          <Reanimated.ScrollView
            {...paging}
            ref={scrollViewRef}
            onScroll={onScroll}
            scrollEventThrottle={1}
            scrollEnabled={currentScreen !== 'capture' && topLevelScrollEnabled}
            nestedScrollEnabled
            overScrollMode="never"
            bounces={false}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
          >
            <View style={{ height: appHeight }}>
              <Home
                presentFriendsSheet={presentFriendsSheet}
                scrollToTop={scrollToCamera}
                scrollToHistory={scrollToHistory}
                presentScrollGesture={presentScrollGesture}
                uiOpacity={uiOpacity}
                mainScrollViewScrollOffset={verticalScrollOffset}
                setTopLevelScrollEnabled={setTopLevelScrollEnabled}
              />
            </View>
            <View style={{ height: appHeight }}>
              <HistoryStack
                ref={historyStack}
                scrollToTop={scrollToCamera}
                scrollToHistory={scrollToHistory}
                presentFriendsSheet={presentFriendsSheet}
                isDragging={isDragging}
                historyZoomOpacity={historyZoomOpacity}
                historyZoomStyle={historyZoomStyle}
                presentScrollGesture={presentScrollGesture}
              />
            </View>
          </Reanimated.ScrollView>
        </GestureDetector>
      </Reanimated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
