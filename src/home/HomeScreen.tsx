/*
 * Lays the camera and the history out as two pages, each as tall as the app, inside one vertical
 * scroll view. useHomePager supplies that view's props and the functions that scroll it, which
 * both pages receive so that either can lead to the other. A screen param on the route asks for a
 * jump and is cleared once it has been dealt with. Whatever reacts to the current page sits beside
 * the scroll view in a constant element, apart from the pages.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useSetAtom } from 'jotai';
import { type ComponentProps, Suspense, useCallback, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Reanimated, {
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Home } from '../camera/Home';
import { OverlaysProvider } from '../captions/editors/OverlaysProvider';
import { logger } from '../core/logger';
import { HistoryStack, type HistoryStackHandle } from '../history/HistoryStack';
import { useJournalingDispatch } from '../journal/JournalingProvider';
import type { HistoryEntry } from '../moments/store/historyEntry';
import { captureVolumeKeys } from '../native/volumeKeys';
import { useIsCapturing } from '../navigation/captureStage';
import { useHistoryZoomOpacity, useVerticalScrollOffset } from '../navigation/HomeTabsChrome';
import { HISTORY_ZOOM_DURATION } from '../navigation/navBarMetrics';
import { useOpenedFromWidgetFocusEffect } from '../navigation/openedFromWidget';
import { verticalScrollOffsetAtom } from '../navigation/pagerAtoms';
import type { HomeTabsScreenProps } from '../navigation/routes';
import { useCurrentScreen, useIsCurrentScreen } from '../navigation/ScreenProvider';
import { useTabFadeStyle } from '../navigation/useTabFadeStyle';
import { useAuthState } from '../session/AuthProvider';
import { useInviteLink } from '../sharing/InviteLinkProvider';
import { logOpenedHistory } from '../telemetry/events/moments';
import { CellBoundary } from '../ui/CellBoundary';
import { PageBoundary } from '../ui/PageBoundary';
import { closeAllSheets } from '../ui/sheets/openSheets';
import { useDimensions } from '../ui/useDimensions';
import { HOME_TAB } from './chrome/navTabs';
import { HistoryPage } from './HistoryPage';
import { ForegroundPrompts, FriendsDropdownModal, InviteContainer } from './later/lazyParts';
import { presentFriendsSheet } from './later/sheets';
import { useNotificationRouting } from './notifications/useNotificationRouting';
import { useHomePager } from './useHomePager';
import { reportHistoryOfToday, useHomeReports } from './useHomeReports';

/** Watches which page is open, and takes nothing from the pages: made once, it isn't drawn again with them. */
const aboveThePages = (
  <>
    <PageWatcher />
    <CellBoundary name="FriendsDropdownModal">
      <Suspense>
        <FriendsDropdownModal />
      </Suspense>
    </CellBoundary>
    <CellBoundary name="ForegroundPrompts">
      <Suspense>
        <ForegroundPrompts />
      </Suspense>
    </CellBoundary>
    <CellBoundary name="InviteContainer">
      <Suspense>
        <OpenedInvite />
      </Suspense>
    </CellBoundary>
  </>
);

/** Whoever has opened a friend's link waits for nothing else. */
function OpenedInvite() {
  // False draws nothing, so InviteContainer is mounted once the status leaves 'none', and goes
  // away if the status returns to it.
  return useInviteLink().inviteUserStatus !== 'none' && <InviteContainer />;
}

/** The camera above the history, as one surface that scrolls. */
export function HomeScreen({ route, navigation }: HomeTabsScreenProps<'Home'>) {
  const { appHeight } = useDimensions();
  const verticalScrollOffset = useVerticalScrollOffset();
  // Empty until HistoryStack has mounted. The two hooks that need it therefore get the ref itself,
  // and have to read current at the moment of use, not while drawing.
  const historyStack = useRef<HistoryStackHandle>(null);
  const { scrollToCamera, scrollToHistory, isDragging, scrollViewProps } = useHomePager(historyStack);

  // Kept in state so that it stays one object over all draws. The detector ties it to the scroll
  // view, and both pages get the same object to relate their own gestures to it; a new one on each
  // draw would break that link.
  const [presentScrollGesture] = useState(() => Gesture.Native());
  const uiOpacity = useSharedValue(1);
  const historyZoomOpacity = useHistoryZoomOpacity();
  // The animation is part of the style, so whoever changes historyZoomOpacity simply sets it. A
  // jump from 1 to 0 still fades over HISTORY_ZOOM_DURATION.
  const historyZoomStyle = useAnimatedStyle(() => ({
    opacity: withTiming(historyZoomOpacity.value, { duration: HISTORY_ZOOM_DURATION }),
  }));

  const publishOffset = useSetAtom(verticalScrollOffsetAtom);
  // Runs after the first draw. Until then, readers of the atom find whatever it held before.
  useEffect(() => publishOffset(verticalScrollOffset), [publishOffset, verticalScrollOffset]);

  useHomeReports();
  useNotificationRouting(historyStack);

  // Fixes the argument at false and keeps its identity as long as scrollToCamera does. The focus
  // effect below lists it as a dependency, so a new function on each draw would run that effect
  // each time.
  const jumpToCamera = useCallback(() => scrollToCamera(false), [scrollToCamera]);
  useOpenedFromWidgetFocusEffect(jumpToCamera);

  const journalingDispatch = useJournalingDispatch();
  // Wrapped so that HistoryStack gets the same function on each draw, until the dispatch itself
  // changes.
  const fileInJournal = useCallback(
    (moments: HistoryEntry[]) => journalingDispatch({ type: 'newerMomentsArrived', moments }),
    [journalingDispatch],
  );

  const requestedScreen = route.params?.screen;
  useFocusEffect(
    useCallback(() => {
      // Clearing the param below changes requestedScreen, which runs this effect once more. A
      // request for 'camera' thus jumps, sets the param to undefined, comes back here and stops.
      if (requestedScreen === undefined) return;
      // Any other requested screen is cleared as well, but moves nothing.
      if (requestedScreen === 'camera') jumpToCamera();
      // Otherwise coming back to this tab would jump again.
      navigation.setParams({ screen: undefined });
    }, [requestedScreen, jumpToCamera, navigation]),
  );

  // The pages begin to fade in 200 ms after mounting and are fully visible at 320 ms. The outer
  // view carries a separate opacity, that of the tab, so the two fades don't overwrite each other.
  return (
    <Animated.View style={[styles.fill, useTabFadeStyle(HOME_TAB)]}>
      <Reanimated.View
        entering={FadeIn.delay(200).duration(120)}
        exiting={FadeOut}
        style={{ height: appHeight }}
      >
        <GestureDetector gesture={presentScrollGesture}>
          <Pages {...scrollViewProps}>
            <View style={{ height: appHeight }}>
              <PageBoundary name="Home">
                <OverlaysProvider>
                  <Home
                    presentFriendsSheet={presentFriendsSheet}
                    scrollToTop={scrollToCamera}
                    scrollToHistory={scrollToHistory}
                    presentScrollGesture={presentScrollGesture}
                    uiOpacity={uiOpacity}
                    mainScrollViewScrollOffset={verticalScrollOffset}
                  />
                </OverlaysProvider>
              </PageBoundary>
            </View>
            <HistoryPage>
              <PageBoundary name="HistoryStack">
                <HistoryStack
                  ref={historyStack}
                  onOwnMoments={fileInJournal}
                  scrollToTop={scrollToCamera}
                  scrollToHistory={scrollToHistory}
                  presentFriendsSheet={presentFriendsSheet}
                  isDragging={isDragging}
                  historyZoomOpacity={historyZoomOpacity}
                  historyZoomStyle={historyZoomStyle}
                  presentScrollGesture={presentScrollGesture}
                />
              </PageBoundary>
            </HistoryPage>
          </Pages>
        </GestureDetector>
      </Reanimated.View>
      {aboveThePages}
    </Animated.View>
  );
}

/** They stand still as long as there is a photo on the camera page. */
const Pages = (props: ComponentProps<typeof Reanimated.ScrollView>) => (
  <Reanimated.ScrollView
    {...props}
    scrollEnabled={!useIsCapturing()}
    nestedScrollEnabled
    overScrollMode="never"
    bounces={false}
    showsVerticalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
  />
);

/**
 * These hooks follow the current page. They live in a component that draws nothing, so that a
 * change of page redraws this one and not HomeScreen with its camera and history.
 */
function PageWatcher() {
  useCameraVolumeKeys();
  useNothingAboveCamera();
  useHistoryOpenings();
  return null;
}

/** Whoever comes back to the camera wants to take a photo. */
function useNothingAboveCamera() {
  const { currentScreen } = useCurrentScreen();
  // Starts as the current page, so mounting on the camera closes nothing.
  const last = useRef(currentScreen);
  useEffect(() => {
    // Going from 'history' to 'camera' closes the sheets; going from 'camera' to 'history' just
    // updates the ref. The comparison has to come before the ref is overwritten, or the two would
    // always be equal.
    if (last.current !== currentScreen && currentScreen === 'camera') closeAllSheets();
    last.current = currentScreen;
  }, [currentScreen]);
}

/**
 * Reports an opening when the history becomes the current page, not when it is mounted, since it
 * is mounted along with the camera from the start.
 */
function useHistoryOpenings() {
  const { currentScreen } = useCurrentScreen();
  const { authUserId } = useAuthState();
  useEffect(() => {
    if (currentScreen !== 'history') return;
    logOpenedHistory();
    // Nothing waits for this promise, so a failure is caught here and ends up in the log. Without
    // a signed-in user the opening is still logged, but the day's report is left out.
    if (authUserId) reportHistoryOfToday(authUserId).catch(logger.error);
  }, [currentScreen, authUserId]);
}

/** The volume keys press the shutter while the camera page is in front, and nowhere else. */
function useCameraVolumeKeys() {
  const isOnCamera = useIsCurrentScreen('camera');
  useFocusEffect(
    useCallback(() => {
      // Two conditions have to hold: the focus effect covers leaving the tab, and isOnCamera
      // covers scrolling down to the history within it.
      if (!isOnCamera) return;
      captureVolumeKeys(true);
      // Runs on blur, on unmount and when isOnCamera turns false, so each capture is paired with a
      // release. Without it the keys would stay taken on other pages.
      return () => captureVolumeKeys(false);
    }, [isOnCamera]),
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
