import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { memo, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { ALL_FRIENDS_UID } from '../moments/friendFilter';
import { useHistory } from '../moments/HistoryProvider';
import { HistoryStackProvider, type HistoryStackSurroundings } from '../moments/HistoryStackProvider';
import { useReactions } from '../moments/ReactionsProvider';
import { ZoomTransitionProvider } from '../moments/ZoomTransitionProvider';
import { useAuthState } from '../session/AuthProvider';
import { followHistory } from './followHistory';
import { Gallery } from './Gallery';
import { History } from './History';
import type { HistoryStackParamList } from './historyRoutes';
import { findMoment, findUpload } from './historyTargets';
import { loadDeletedMoments } from './loadDeletedMoments';
import { useHistoryPlace } from './useHistoryPlace';
import { useMinimumOfMoments } from './useOlderMoments';
import { ZoomLayer } from './ZoomLayer';

export interface HistoryStackHandle {
  /** Tells the server that the newest moment was seen. */
  markFirstMomentAsViewed: () => void;
  /** Both do nothing when the feed doesn't hold what they look for. */
  scrollToMoment: (momentId: string) => void;
  scrollToFailedUpload: (md5: string) => void;
}

interface Props extends HistoryStackSurroundings {
  scrollToTop: () => void;
  ref?: Ref<HistoryStackHandle>;
}

/** The page below the camera: the received moments, full screen and as a grid. */
export const HistoryStack = memo(function HistoryStack({ ref, ...surroundings }: Props) {
  useHistoryFeed();
  useMinimumOfMoments();
  useHistoryPlace();
  useImperativeHandle(ref, useHandle(surroundings.scrollToHistory));
  return (
    <HistoryStackProvider {...surroundings}>
      <ZoomTransitionProvider>
        {screens}
        <ZoomLayer />
      </ZoomTransitionProvider>
    </HistoryStackProvider>
  );
});

const Stack = createStackNavigator<HistoryStackParamList>();

const spring = (stiffness: number) => ({
  animation: 'spring' as const,
  config: {
    stiffness,
    mass: 1,
    damping: 2 * Math.sqrt(stiffness),
    overshootClamping: true,
    restDisplacementThreshold: 0.01,
    restSpeedThreshold: 0.01,
  },
});

const screenOptions: StackNavigationOptions = {
  headerShown: false,
  gestureEnabled: false,
  cardStyle: { backgroundColor: 'transparent' },
  cardStyleInterpolator: ({ current }) => ({ cardStyle: { opacity: current.progress } }),
  transitionSpec: { open: spring(9000), close: spring(2500) },
};

// One element for good: the screens never draw again because the home screen does.
const screens = (
  <Stack.Navigator initialRouteName="Gallery" screenOptions={screenOptions}>
    <Stack.Screen name="Gallery" component={Gallery} />
    <Stack.Screen name="History" component={History} />
  </Stack.Navigator>
);

function useHistoryFeed() {
  const { authUserId: uid } = useAuthState();
  const { cachedWindow, deletedMomentsInitTimestamp, historyDispatchV2: dispatch } = useHistory();
  const isReady = cachedWindow !== null && deletedMomentsInitTimestamp !== null;

  useEffect(() => {
    if (!uid) return;
    const load = new AbortController();
    loadDeletedMoments({ uid, dispatch, signal: load.signal });
    return () => load.abort();
  }, [uid, dispatch]);

  useEffect(() => {
    if (!uid || !isReady) return;
    const feed = new AbortController();
    const storedWindow = cachedWindow === 'empty' ? null : cachedWindow;
    followHistory({ uid, storedWindow, dispatch, signal: feed.signal });
    return () => feed.abort();
  }, [uid, dispatch, cachedWindow, isReady]);
}

function useHandle(scrollToHistory: () => void) {
  const {
    historyItems,
    friendFilterUid,
    historyDispatchV2,
    setFriendFilterUid,
    setCurrentMomentIndex,
    setScrollPending,
  } = useHistory();
  const { setDidOpenReactionFromNotification } = useReactions();
  const [awaitedMoment, setAwaitedMoment] = useState<string | null>(null);

  const scrollTo = (index: number) => {
    setCurrentMomentIndex(index);
    setScrollPending(true);
    scrollToHistory();
  };

  // A moment is looked up in everybody's feed, which is there one drawing after the filter is off.
  useEffect(() => {
    if (awaitedMoment === null || friendFilterUid !== ALL_FRIENDS_UID) return;
    setAwaitedMoment(null);
    const index = findMoment(historyItems, awaitedMoment);
    if (index < 0) return;
    historyDispatchV2({ type: 'addViewedMoment', momentUid: awaitedMoment });
    scrollTo(index);
  });

  return (): HistoryStackHandle => ({
    markFirstMomentAsViewed() {
      const momentUid = historyItems[0]?.canonical_uid;
      if (momentUid) historyDispatchV2({ type: 'addViewedMoment', momentUid });
    },
    scrollToMoment(momentId) {
      setFriendFilterUid(ALL_FRIENDS_UID);
      setDidOpenReactionFromNotification(true);
      setAwaitedMoment(momentId);
    },
    scrollToFailedUpload(md5) {
      const index = findUpload(historyItems, md5);
      if (index >= 0) scrollTo(index);
    },
  });
}
