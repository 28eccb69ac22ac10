import { useFocusEffect } from '@react-navigation/native';
import { memo, type Ref, useCallback, useEffect, useImperativeHandle, useState } from 'react';
import { ZoomTransitionProvider } from '../moments/cell/ZoomTransitionProvider';
import { ALL_FRIENDS_UID } from '../moments/friendFilter';
import { useHistory } from '../moments/HistoryProvider';
import {
  HistoryStackProvider,
  type HistoryStackSurroundings,
  useHistoryStackProvider,
} from '../moments/HistoryStackProvider';
import { useReactions } from '../moments/ReactionsProvider';
import { useCurrentScreen } from '../navigation/ScreenProvider';
import { FadeOutOnBlur } from './FadeOutOnBlur';
import { Gallery } from './Gallery';
import { History } from './History';
import { findMoment, findUpload } from './historyTargets';
import { useHistoryFeed } from './useHistoryFeed';
import { useHistoryPlace } from './useHistoryPlace';
import { useMinimumOfMoments, useRepeatedFetch } from './useOlderMoments';
import { ZoomLayer } from './ZoomLayer';

export interface HistoryStackHandle {
  /** Tells the server that the newest moment was seen. */
  markFirstMomentAsViewed: () => void;
  /** Shows a moment as soon as the feed holds it, if that is soon. */
  scrollToMoment: (momentId: string) => void;
  /** Does nothing when the feed doesn't hold it. */
  scrollToFailedUpload: (md5: string) => void;
}

/** Later than this people have turned to something else, and the feed must not jump under their hands. */
const MAX_WAIT_MS = 5000;

interface Props extends HistoryStackSurroundings {
  scrollToTop: () => void;
  ref?: Ref<HistoryStackHandle>;
}

/** The page below the camera: the received moments, full screen and as a grid. */
export const HistoryStack = memo(function HistoryStack({ ref, ...surroundings }: Props) {
  useHistoryFeed();
  useMinimumOfMoments();
  useRepeatedFetch();
  useHistoryPlace();
  useImperativeHandle(ref, useHandle(surroundings.scrollToHistory));
  return (
    <HistoryStackProvider {...surroundings}>
      <ZoomTransitionProvider>
        <Screens />
        <ZoomLayer />
      </ZoomTransitionProvider>
    </HistoryStackProvider>
  );
});

/** How long the first photo has the phone to itself. */
const GRID_WAITS = 1000;

/** The grid lies beneath the pager, and is made ready there while somebody looks at a photo. */
function Screens() {
  const { currentScreen, setCurrentScreen } = useCurrentScreen();
  const { backButtonFocusEffect } = useHistoryStackProvider();
  const isGridOpen = currentScreen === 'gallery';
  const [isGridReady, setGridReady] = useState(false);
  if (isGridOpen && !isGridReady) setGridReady(true);
  useEffect(() => {
    if (currentScreen !== 'history') return;
    const timer = setTimeout(setGridReady, GRID_WAITS, true);
    return () => clearTimeout(timer);
  }, [currentScreen]);

  useFocusEffect(
    useCallback(
      () => backButtonFocusEffect({ doGalleryBackNav: () => setCurrentScreen('history') }),
      [backButtonFocusEffect, setCurrentScreen],
    ),
  );
  return (
    <>
      <FadeOutOnBlur isFocused={isGridOpen}>{isGridReady && <Gallery />}</FadeOutOnBlur>
      <FadeOutOnBlur isFocused={!isGridOpen}>
        <History />
      </FadeOutOnBlur>
    </>
  );
}

function useHandle(scrollToHistory: () => void) {
  const { historyItems, friendFilterUid, historyDispatchV2, setFriendFilterUid, setCurrentMomentIndex } =
    useHistory();
  const { setDidOpenReactionFromNotification } = useReactions();
  const [awaitedMoment, setAwaitedMoment] = useState<string | null>(null);

  const scrollTo = (index: number) => {
    setCurrentMomentIndex(index);
    scrollToHistory();
  };

  // Looked for in everybody's feed, where a moment that was just announced may still be on its way.
  useEffect(() => {
    if (awaitedMoment === null || friendFilterUid !== ALL_FRIENDS_UID) return;
    const index = findMoment(historyItems, awaitedMoment);
    if (index < 0) return;
    setAwaitedMoment(null);
    historyDispatchV2({ type: 'addViewedMoment', momentUid: awaitedMoment });
    scrollTo(index);
  });
  useEffect(() => {
    if (awaitedMoment === null) return;
    const timer = setTimeout(setAwaitedMoment, MAX_WAIT_MS, null);
    return () => clearTimeout(timer);
  }, [awaitedMoment]);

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
