import { useFocusEffect } from '@react-navigation/native';
import { memo, type Ref, useCallback, useEffect, useImperativeHandle, useState } from 'react';
import { AfterFirstScreen } from '../core/AfterFirstScreen';
import { ZoomTransitionProvider } from '../moments/cell/ZoomTransitionProvider';
import { ALL_FRIENDS_UID } from '../moments/feed/friendFilter';
import {
  HistoryStackProvider,
  type HistoryStackSurroundings,
  useHistoryStackProvider,
} from '../moments/HistoryStackProvider';
import { useHistory, useHistorySelector } from '../moments/store/HistoryProvider';
import type { HistoryEntry } from '../moments/store/historyEntry';
import { useHistoryFeed } from '../moments/store/useHistoryFeed';
import { useGoToHomePlace, useIsCurrentScreen } from '../navigation/ScreenProvider';
import { useReactions } from '../reactions/ReactionsProvider';
import { Gallery } from './grid/Gallery';
import { FadeOutOnBlur } from './pager/FadeOutOnBlur';
import { History } from './pager/History';
import { findMoment, findUpload } from './pager/historyTargets';
import { useFeedPlace } from './pager/useFeedPlace';
import { useMinimumOfMoments, useRepeatedFetch } from './pager/useOlderMoments';
import { ZoomLayer } from './zoom/ZoomLayer';

export interface HistoryStackHandle {
  /** Tells the server that the newest moment was seen. */
  markFirstMomentAsViewed: () => void;
  /** Shows a moment as soon as the feed holds it, if it is still wanted then. */
  scrollToMoment: (momentId: string, isWanted: () => boolean) => void;
  /** The same for a photo that was taken on this phone. */
  scrollToFailedUpload: (md5: string, isWanted: () => boolean) => void;
}

type AwaitedPhoto = ({ momentUid: string } | { md5: string }) & { isWanted: () => boolean };

interface Props extends HistoryStackSurroundings {
  /** Gets the user's own moments that arrive; the journal files them by their days. */
  onOwnMoments: (moments: HistoryEntry[]) => void;
  scrollToTop: () => void;
  ref?: Ref<HistoryStackHandle>;
}

/** The page below the camera: the received moments, full screen and as a grid. */
export const HistoryStack = memo(function HistoryStack({ ref, onOwnMoments, ...surroundings }: Props) {
  useHistoryFeed(onOwnMoments);
  useMinimumOfMoments();
  useRepeatedFetch();
  useFeedPlace();
  useImperativeHandle(ref, useHandle(surroundings.scrollToHistory));
  return <HistoryStackProvider {...surroundings}>{screens}</HistoryStackProvider>;
});

/** They read what they show themselves: made once, they aren't drawn again with the stack. */
const screens = (
  <AfterFirstScreen>
    <ZoomTransitionProvider>
      <Screens />
      <ZoomLayer />
    </ZoomTransitionProvider>
  </AfterFirstScreen>
);

/** How long the first photo has the phone to itself. */
const GRID_WAITS = 1000;

/** The grid lies beneath the pager, and is made ready there while somebody looks at a photo. */
function Screens() {
  const goTo = useGoToHomePlace();
  const { backButtonFocusEffect } = useHistoryStackProvider();
  const isGridOpen = useIsCurrentScreen('gallery');
  const isPagerOpen = useIsCurrentScreen('history');
  const returnsToTop = useHistorySelector((history) => history.returnsToTop);
  const [isGridReady, setGridReady] = useState(false);
  if (isGridOpen && !isGridReady) setGridReady(true);
  useEffect(() => {
    if (!isPagerOpen) return;
    const timer = setTimeout(setGridReady, GRID_WAITS, true);
    return () => clearTimeout(timer);
  }, [isPagerOpen]);

  useFocusEffect(
    useCallback(
      () => backButtonFocusEffect({ doGalleryBackNav: () => goTo('history') }),
      [backButtonFocusEffect, goTo],
    ),
  );
  return (
    <>
      <FadeOutOnBlur isFocused={isGridOpen}>{isGridReady && <Gallery key={returnsToTop} />}</FadeOutOnBlur>
      <FadeOutOnBlur isFocused={!isGridOpen}>
        <History />
      </FadeOutOnBlur>
    </>
  );
}

function useHandle(scrollToHistory: () => void) {
  const { historyItems, friendFilterUid, historyDispatchV2, setFriendFilterUid, setCurrentMomentIndex } =
    useHistory();
  const setDidOpenReactionFromNotification = useReactions(
    (reactions) => reactions.setDidOpenReactionFromNotification,
  );
  const [awaited, setAwaited] = useState<AwaitedPhoto | null>(null);

  // A moment that was just announced may still be on its way, and so may this phone's own photos at a start.
  useEffect(() => {
    if (awaited === null) return;
    const isMoment = 'momentUid' in awaited;
    // It is looked for in everybody's feed.
    if (isMoment && friendFilterUid !== ALL_FRIENDS_UID) return;
    const index = isMoment
      ? findMoment(historyItems, awaited.momentUid)
      : findUpload(historyItems, awaited.md5);
    if (index < 0) return;
    setAwaited(null);
    // The feed must not jump under the hands of somebody who has turned to something else.
    if (!awaited.isWanted()) return;
    if (isMoment) historyDispatchV2({ type: 'addViewedMoment', momentUid: awaited.momentUid });
    setCurrentMomentIndex(index);
    scrollToHistory();
  });

  return (): HistoryStackHandle => ({
    markFirstMomentAsViewed() {
      const momentUid = historyItems[0]?.canonical_uid;
      if (momentUid) historyDispatchV2({ type: 'addViewedMoment', momentUid });
    },
    scrollToMoment(momentId, isWanted) {
      setFriendFilterUid(ALL_FRIENDS_UID);
      setDidOpenReactionFromNotification(true);
      setAwaited({ momentUid: momentId, isWanted });
    },
    scrollToFailedUpload(md5, isWanted) {
      setAwaited({ md5, isWanted });
    },
  });
}
