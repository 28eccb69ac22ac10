import { type ComponentType, Suspense, useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { markSeenUpTo } from '../moments/catchUp/advanceCatchUpLastSeen';
import { useHistorySelector } from '../moments/store/HistoryProvider';
import { CellBoundary } from '../ui/CellBoundary';
import type { CatchUpOverlayProps } from './CatchUpOverlay';
import { CatchUpPreparingSurface } from './CatchUpPreparingSurface';
import { getCatchUpLiveMoments, type OpenCatchUp } from './getCatchUpLiveMoments';
import { useCatchUpWidgetLaunchRouting } from './launch/useCatchUpWidgetLaunchRouting';

/** Whoever waits longer gets the camera. */
const LONGEST_PREPARATION = 8000;

interface Props {
  /** Loaded behind the first screen. */
  Overlay: ComponentType<CatchUpOverlayProps>;
  /** Something lies above the place where the cards would be. */
  isCovered: boolean;
}

/** Shows what is new to whoever comes from the widget. */
export function CatchUpOverlayContainer({ Overlay, isCovered }: Props) {
  useCatchUpWidgetLaunchRouting(isCovered);
  const { phase } = useHistorySelector((history) => history.catchUp);
  const clearCatchUp = useHistorySelector((history) => history.clearCatchUp);
  const isStarting = phase.status === 'preparing' && phase.coldStart;
  const catchUp = phase.status === 'ready' && phase.resolution.shouldOpenCatchUp ? phase.resolution : null;

  // From the start of the app until the cards can be seen: the camera is not to flash up between.
  const [isPreparing, setPreparing] = useState(false);
  if (isStarting && !isPreparing) setPreparing(true);
  if (!isStarting && !catchUp && isPreparing) setPreparing(false);
  useEffect(() => {
    if (!isPreparing) return;
    const timer = setTimeout(clearCatchUp, LONGEST_PREPARATION);
    return () => clearTimeout(timer);
  }, [isPreparing, clearCatchUp]);
  const endPreparation = useCallback(() => setPreparing(false), []);

  return (
    // It stays, so that what leaves it can fade away.
    <View pointerEvents="box-none" style={styles.layer}>
      {catchUp && (
        <CellBoundary name="CatchUpOverlay" onError={clearCatchUp}>
          <Suspense>
            <Session Overlay={Overlay} catchUp={catchUp} onShown={endPreparation} />
          </Suspense>
        </CellBoundary>
      )}
      {isPreparing && <CatchUpPreparingSurface />}
    </View>
  );
}

interface SessionProps extends Pick<Props, 'Overlay'>, Pick<CatchUpOverlayProps, 'onShown'> {
  catchUp: OpenCatchUp;
}

function Session({ Overlay, catchUp, onShown }: SessionProps) {
  const moments = useHistorySelector((history) => history.historyV2);
  const filteredAndSorted = useHistorySelector((history) => history.filteredAndSortedV2);
  const clearCatchUp = useHistorySelector((history) => history.clearCatchUp);
  const clearMissedMomentsCount = useHistorySelector((history) => history.clearMissedMomentsCount);
  const liveMoments = useMemo(
    () => getCatchUpLiveMoments(catchUp, { moments, filteredAndSorted }),
    [catchUp, moments, filteredAndSorted],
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
