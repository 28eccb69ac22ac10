import { useMemo, useRef } from 'react';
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
/** Milliseconds in which a second tap makes a double tap. */
const DOUBLE_TAP_TIME = 500;

/** Pinch to zoom, tap to focus, tap twice for the other camera. */
export function useViewfinderGestures({ zoomProps, focus, onDoubleTap, scrollToTop }: Input) {
  const pinchStartZoom = useSharedValue(0);
  const lastTapTime = useRef(Number.NEGATIVE_INFINITY);
  return useMemo(() => {
    const { zoom, minZoom, neutralZoom, maxZoom } = zoomProps;
    const { visibility, progress, focusAt } = focus;

    // A gesture of its own for double taps would keep every single one waiting for the second.
    function onTap(point: { x: number; y: number }, time: number) {
      const isSecond = time - lastTapTime.current < DOUBLE_TAP_TIME;
      lastTapTime.current = isSecond ? Number.NEGATIVE_INFINITY : time;
      if (isSecond) onDoubleTap();
      else focusAt(point);
    }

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

    const tap = Gesture.Tap()
      .maxDistance(TAP_SLOP)
      .onBegin(() => {
        progress.value = 1;
        visibility.value = 0;
      })
      .onEnd(({ x, y }, success) => {
        if (success) scheduleOnRN(onTap, { x, y }, Date.now());
      });

    return Gesture.Simultaneous(pinch, tap);
  }, [zoomProps, focus, onDoubleTap, scrollToTop, pinchStartZoom]);
}
