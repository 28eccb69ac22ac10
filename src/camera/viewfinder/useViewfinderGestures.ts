import { useMemo } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Focus } from './useFocus';
import type { ZoomProps } from './useZoom';
import { getPinchedZoom } from './zoom';

interface Input {
  zoomProps: ZoomProps;
  focus: Focus;
  onDoubleTap(): void;
  scrollToTop(): void;
}

const TAP_SLOP = 16;

/** Pinch to zoom, tap to focus, tap twice for the other camera. */
export function useViewfinderGestures({ zoomProps, focus, onDoubleTap, scrollToTop }: Input) {
  const pinchStartZoom = useSharedValue(0);
  return useMemo(() => {
    const { zoom, minZoom, neutralZoom, maxZoom } = zoomProps;
    const { visibility, progress, canFocus, focusAt } = focus;

    const pinch = Gesture.Pinch()
      .onStart(() => {
        pinchStartZoom.value = zoom.value;
      })
      .onUpdate(({ scale }) => {
        zoom.value = getPinchedZoom(scale, pinchStartZoom.value, { minZoom, neutralZoom, maxZoom });
      })
      .onEnd((_, success) => {
        // Two fingers also drag the pager under the camera page.
        if (success) scheduleOnRN(scrollToTop);
      });

    const doubleTap = Gesture.Tap()
      .numberOfTaps(2)
      .onEnd((_, success) => {
        if (success) scheduleOnRN(onDoubleTap);
      });

    const tap = Gesture.Tap()
      .enabled(canFocus)
      .maxDistance(TAP_SLOP)
      .onBegin(() => {
        progress.value = 1;
        visibility.value = 0;
      })
      .onEnd(({ x, y }, success) => {
        if (success) scheduleOnRN(focusAt, { x, y });
      });

    return Gesture.Simultaneous(pinch, Gesture.Exclusive(doubleTap, tap));
  }, [zoomProps, focus, onDoubleTap, scrollToTop, pinchStartZoom]);
}
