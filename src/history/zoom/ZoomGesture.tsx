import { type ReactNode, useEffect, useState } from 'react';
import {
  Gesture,
  GestureDetector,
  type PinchGesture,
  type RotationGesture,
} from 'react-native-gesture-handler';
import { makeMutable, runOnJS, useSharedValue, withTiming } from 'react-native-reanimated';
import type { HistoryCellProps } from '../../moments/cell/HistoryCell';
import { getItemKey } from '../../moments/feed/getItemKey';
import { useHistoryStackProvider } from '../../moments/HistoryStackProvider';
import { useHistorySelector } from '../../moments/store/HistoryProvider';

/** Two fingers that only lie down differ by less in distance and angle. */
const THRESHOLD = 0.01;
const RETURN_MS = 300;

type Zoom = HistoryCellProps['zoom'];

/** How the moment in view lies under two fingers. */
export function useZoom(): Zoom {
  const [zoom] = useState(() => ({
    zoomScale: makeMutable(1),
    zoomRotation: makeMutable(0),
    isZooming: makeMutable(false),
  }));
  return zoom;
}

interface Props {
  zoom: Zoom;
  setZoomActive: (isActive: boolean) => void;
  /** The picture is back in its place; the fingers may have moved the pages meanwhile. */
  onSnapBack: () => void;
  /** The list of moments. */
  children: ReactNode;
}

/** Lets two fingers pinch and turn the moment in view. It returns to its place when they lift. */
export function ZoomGesture({ zoom, setZoomActive, onSnapBack, children }: Props) {
  const { zoomScale, zoomRotation, isZooming } = zoom;
  const { historyZoomOpacity, presentScrollGesture } = useHistoryStackProvider();
  const isFirstPage = useHistorySelector(({ currentMomentIndex }) => currentMomentIndex === 0);
  const momentKey = useHistorySelector(({ historyItems, currentMomentIndex }) => {
    const current = historyItems[currentMomentIndex];
    return current && getItemKey(current);
  });
  /** How many of the two movements haven't come to rest. */
  const moving = useSharedValue(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the next moment starts with all its surroundings
  useEffect(() => {
    if (historyZoomOpacity) historyZoomOpacity.value = 1;
  }, [momentKey, historyZoomOpacity]);

  const finish = () => {
    onSnapBack();
    setZoomActive(false);
  };

  function follow(gesture: PinchGesture | RotationGesture, value: Zoom['zoomScale'], rest: number) {
    const move = (next: number) => {
      'worklet';
      value.value = next;
      if (isZooming.value || Math.abs(next - rest) <= THRESHOLD) return;
      isZooming.value = true;
      if (historyZoomOpacity) historyZoomOpacity.value = 0;
      runOnJS(setZoomActive)(true);
    };
    const comeToRest = () => {
      'worklet';
      moving.value -= 1;
      if (moving.value > 0) return;
      isZooming.value = false;
      if (historyZoomOpacity) historyZoomOpacity.value = 1;
      runOnJS(finish)();
    };
    // One finger is left to the list: it turns the page.
    const leaveOneFinger: Parameters<typeof gesture.onTouchesMove>[0] = ({ numberOfTouches }, manager) => {
      'worklet';
      if (numberOfTouches < 2) manager.fail();
    };
    gesture
      .manualActivation(true)
      .onTouchesDown(({ numberOfTouches }, manager) => {
        'worklet';
        if (numberOfTouches >= 2) manager.activate();
      })
      .onTouchesMove(leaveOneFinger)
      .onTouchesUp(leaveOneFinger)
      .onStart(() => {
        'worklet';
        moving.value += 1;
      })
      .onEnd(() => {
        'worklet';
        value.value = withTiming(rest, { duration: RETURN_MS }, comeToRest);
      });
    if (presentScrollGesture) gesture.blocksExternalGesture(presentScrollGesture);
    return move;
  }

  const pinch = Gesture.Pinch();
  const scaleTo = follow(pinch, zoomScale, 1);
  pinch.onUpdate(({ scale }) => {
    'worklet';
    scaleTo(scale);
  });
  const turn = Gesture.Rotation();
  const turnTo = follow(turn, zoomRotation, 0);
  turn.onUpdate(({ rotation }) => {
    'worklet';
    turnTo(rotation);
  });

  // From the first page, a finger also draws the camera down again.
  const scroll = Gesture.Native();
  if (presentScrollGesture && isFirstPage) scroll.simultaneousWithExternalGesture(presentScrollGesture);
  else if (presentScrollGesture) scroll.blocksExternalGesture(presentScrollGesture);

  return (
    <GestureDetector
      gesture={Gesture.Exclusive(Gesture.Simultaneous(pinch, turn), scroll)}
      touchAction="pan-y"
    >
      {children}
    </GestureDetector>
  );
}
