import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import { type SharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { getPictureUrl } from '../../media/getPictureUrl';
import { useMomentSender } from '../../moments/activity/useMomentSender';
import { preloadMoments } from '../../moments/cell/preloadMoments';
import { getMomentKey } from '../../moments/feed/getMomentKey';
import { isNonMomentHistoryCard } from '../../moments/feed/historyItems';
import { useReplacedPhoto } from '../../moments/feed/useReplacedPhoto';
import { useHistorySelector } from '../../moments/store/HistoryProvider';
import { announce } from '../../native/screenReader';
import { useHistoryGalleryActionRef, useSetHistoryButtonsDisabled } from '../../navigation/HomeTabsChrome';
import { useGoToHomePlace, useIsCurrentScreen } from '../../navigation/ScreenProvider';
import { useIsLookedAt } from '../../navigation/useIsLookedAt';
import { useAuthState } from '../../session/AuthProvider';
import { logNavigationEntryPointTapped } from '../../telemetry/events/app';
import { logOpenedHistoryGrid } from '../../telemetry/events/moments';
import { useDimensions } from '../../ui/useDimensions';
import { useZoomTransition } from '../zoom/useZoomTransition';
import { useSeenMoments } from './useSeenMoments';

interface Props {
  /** Whether a finger moves the pages. */
  isMoving: RefObject<boolean>;
  captionFade: SharedValue<number>;
}

/** Goes along with the page in view and draws nothing, so that the pages aren't drawn again for it. */
export function FeedWatcher({ isMoving, captionFade }: Props) {
  const isInView = useIsLookedAt({ matters: useIsCurrentScreen('history') });
  useReplacedPhoto(useHistoryItems(), useCurrentMomentIndex(), () => isInView && !isMoving.current);
  useListPosition(isMoving);
  useGridAction();
  usePreloadedNeighbours();
  useCaptionFade(captionFade);
  useSeenMoments(isInView);
  useAnnouncedArrivals();
  return null;
}

/** Long enough for the home pager to have left the history. */
const OUT_OF_SIGHT = 800;

const useHistoryItems = () => useHistorySelector((history) => history.historyItems);
const useCurrentMomentIndex = () => useHistorySelector((history) => history.currentMomentIndex);

/** Keeps the list on the current moment, whoever changes either, except under a moving finger. */
function useListPosition(isMoving: RefObject<boolean>) {
  const isLeaving = useIsCurrentScreen('camera');
  const historyItems = useHistoryItems();
  const currentMomentIndex = useCurrentMomentIndex();
  const historyFlatListRef = useHistorySelector((history) => history.historyFlatListRef);
  const { appHeight } = useDimensions();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the items moves the pages.
  useLayoutEffect(() => {
    const jump = () => {
      if (isMoving.current) return;
      historyFlatListRef.current?.scrollToOffset({ offset: currentMomentIndex * appHeight, animated: false });
    };
    if (!isLeaving) return jump();
    const timer = setTimeout(jump, OUT_OF_SIGHT);
    return () => clearTimeout(timer);
  }, [historyItems, currentMomentIndex, isLeaving, appHeight, historyFlatListRef, isMoving]);
}

/** Gives the floating grid button its work, and takes it away where there is no moment to fly into the grid. */
function useGridAction() {
  const goTo = useGoToHomePlace();
  const item = useHistoryItems()[useCurrentMomentIndex()];
  const actionRef = useHistoryGalleryActionRef();
  const setButtonsDisabled = useSetHistoryButtonsDisabled();
  const zoom = useZoomTransition();
  const moment = item && !isNonMomentHistoryCard(item) ? item : undefined;

  useEffect(() => setButtonsDisabled(!moment), [setButtonsDisabled, moment]);
  useEffect(() => {
    actionRef.current = () => {
      if (zoom.isBusy()) return;
      logOpenedHistoryGrid();
      logNavigationEntryPointTapped('grid_toggle');
      const onReady = () => goTo('gallery');
      if (moment) zoom.close({ key: getMomentKey(moment), uri: getPictureUrl(moment), onReady });
      else onReady();
    };
  });
}

const NEIGHBOURS = [1, 2, 3, -1, -2, -3];

/** Fetches what the next pages show, so that it is there before the swipe. */
function usePreloadedNeighbours() {
  const historyItems = useHistoryItems();
  const currentMomentIndex = useCurrentMomentIndex();
  useEffect(() => {
    const neighbours = NEIGHBOURS.flatMap((distance) => {
      const item = historyItems[currentMomentIndex + distance];
      return item && !isNonMomentHistoryCard(item) ? [item] : [];
    });
    preloadMoments(neighbours);
  }, [historyItems, currentMomentIndex]);
}

/** Captions stay away until the pager is open, and are gone before a picture flies from it. */
function useCaptionFade(captionFade: SharedValue<number>) {
  const isGridOpen = useIsCurrentScreen('gallery');
  const isPagerOpen = useIsCurrentScreen('history');
  useEffect(() => {
    if (isGridOpen) captionFade.value = withTiming(0);
    if (isPagerOpen) captionFade.value = withDelay(500, withTiming(1));
  }, [isGridOpen, isPagerOpen, captionFade]);
}

/** Tells those who don't see it that a friend's photo has arrived. */
function useAnnouncedArrivals() {
  const { authUserId } = useAuthState();
  const newest = useHistorySelector(({ filteredAndSortedV2, historyV2 }) => {
    const uid = filteredAndSortedV2.find((uid) => historyV2[uid]?.user !== authUserId);
    return uid === undefined ? undefined : historyV2[uid];
  });
  const name = useMomentSender(newest)?.firstName;
  const seconds = newest?.date.seconds;
  const known = useRef(seconds);
  useEffect(() => {
    if (seconds === undefined) return;
    // Those that were there before are no news, nor is an older one when the newest is deleted.
    if (known.current !== undefined && seconds > known.current) announce(`${t('new_moments')}: ${name}`);
    known.current = Math.max(seconds, known.current ?? 0);
  }, [seconds, name]);
}
