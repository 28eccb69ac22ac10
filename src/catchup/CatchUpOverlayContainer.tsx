import { useNavigation } from '@react-navigation/native';
import { type ComponentType, Suspense, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { markSeenUpTo } from '../moments/catchUp/advanceCatchUpLastSeen';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { CellBoundary } from '../ui/CellBoundary';
import { closeOverlays } from '../ui/closeOverlays';
import type { CatchUpOverlayProps } from './CatchUpOverlay';
import { CatchUpPreparingSurface } from './CatchUpPreparingSurface';
import { getCatchUpLiveMoments, type OpenCatchUp } from './getCatchUpLiveMoments';
import { useCatchUpWidgetLaunchRouting } from './launch/useCatchUpWidgetLaunchRouting';

/** Whoever waits longer has turned to something else, over which no cards may come. */
const LONGEST_PREPARATION = 8000;

interface Props {
  /** Loaded behind the first screen. */
  Overlay: ComponentType<CatchUpOverlayProps>;
  /** Whether a tap on the widget is for something else that is open. */
  isTapTaken: () => boolean;
}

/** Shows what is new to whoever comes from the widget. */
export function CatchUpOverlayContainer({ Overlay, isTapTaken }: Props) {
  useCatchUpWidgetLaunchRouting(isTapTaken);
  const { phase } = useHistorySelector((history) => history.catchUp);
  const clearCatchUp = useHistorySelector((history) => history.clearCatchUp);
  const isStarting = phase.status === 'preparing' && phase.coldStart;
  const catchUp = phase.status === 'ready' && phase.resolution.shouldOpenCatchUp ? phase.resolution : null;

  // Not before: the widget may have had nothing new, which leads nowhere.
  const isOpen = catchUp !== null;
  useEffect(() => {
    if (isOpen) closeOverlays();
  }, [isOpen]);

  const isAwaited = isOpen || phase.status === 'preparing';
  const navigation = useNavigation();
  const wait = useRef({ end() {} });
  const endWait = useCallback(() => wait.current.end(), []);
  useEffect(() => {
    if (!isAwaited) return;
    const limit = setTimeout(clearCatchUp, LONGEST_PREPARATION);
    // Beneath a page that has come up meanwhile they would count as seen.
    const stopListening = navigation.addListener('blur', clearCatchUp);
    wait.current.end = () => {
      clearTimeout(limit);
      stopListening();
    };
    return endWait;
  }, [isAwaited, clearCatchUp, navigation, endWait]);

  // From the start of the app until the cards can be seen: the camera is not to flash up between.
  const [isPreparing, setPreparing] = useState(false);
  if (isStarting && !isPreparing) setPreparing(true);
  if (!isStarting && !catchUp && isPreparing) setPreparing(false);
  const endPreparation = useCallback(() => setPreparing(false), []);

  return (
    // It stays, so that what leaves it can fade away.
    <View pointerEvents="box-none" style={styles.layer}>
      {catchUp && (
        <CellBoundary name="CatchUpOverlay" onError={clearCatchUp}>
          <Suspense>
            <Session Overlay={Overlay} catchUp={catchUp} onDrawn={endWait} onShown={endPreparation} />
          </Suspense>
        </CellBoundary>
      )}
      {isPreparing && <CatchUpPreparingSurface />}
    </View>
  );
}

interface SessionProps extends Pick<Props, 'Overlay'>, Pick<CatchUpOverlayProps, 'onShown'> {
  catchUp: OpenCatchUp;
  /** The cards are there, though their first photo may still load. */
  onDrawn: () => void;
}

function Session({ Overlay, catchUp, onDrawn, onShown }: SessionProps) {
  // It waits for the overlay, which may be loading: nothing inside a `Suspense` is mounted before the rest.
  useEffect(onDrawn, [onDrawn]);
  const moments = useHistorySelector((history) => history.historyV2);
  const filteredAndSorted = useHistorySelector((history) => history.filteredAndSortedV2);
  const isShown = useHistorySelector((history) => history.isShownInHistory);
  const clearCatchUp = useHistorySelector((history) => history.clearCatchUp);
  const clearMissedMomentsCount = useHistorySelector((history) => history.clearMissedMomentsCount);
  const liveMoments = useMemo(
    () => getCatchUpLiveMoments(catchUp, { moments, filteredAndSorted, isShown }),
    [catchUp, moments, filteredAndSorted, isShown],
  );

  const isEmpty = liveMoments.length === 0;
  useEffect(() => {
    if (isEmpty) clearCatchUp();
    else clearMissedMomentsCount();
  }, [isEmpty, clearCatchUp, clearMissedMomentsCount]);

  if (isEmpty) return null;
  return (
    <Overlay
      moments={liveMoments}
      onShown={onShown}
      onDismiss={() => {
        // All of them count as seen, however many cards were turned.
        markSeenUpTo(catchUp.newestMomentTimestampMs);
        clearCatchUp();
      }}
    />
  );
}

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 3 } });
