import { clamp } from 'react-native-reanimated';

/** Dots on either side of the one in the middle that stay in view. */
const VISIBLE_HALF_WINDOW = 2;
const SMALL_DOT_SCALE = 0.6;
const INACTIVE_DOT_OPACITY = 0.3;

/** The dot that stands in the middle of the row: the one in view, but never with nothing beside it. */
export function getWindowCenter(progress: number, totalOverlays: number) {
  'worklet';
  const middle = (totalOverlays - 1) / 2;
  const first = Math.min(VISIBLE_HALF_WINDOW, middle);
  return clamp(progress, first, totalOverlays - 1 - first);
}

/** Dots shrink and fade towards the edges of the window, and light up as their caption comes into view. */
export function getDotLooks(index: number, progress: number, totalOverlays: number) {
  'worklet';
  const activeness = clamp(1 - Math.abs(progress - index), 0, 1);
  const distance = Math.abs(getWindowCenter(progress, totalOverlays) - index);
  const isListEnd = index === 0 || index === totalOverlays - 1;
  const shrinking = isListEnd ? 0 : clamp(distance - VISIBLE_HALF_WINDOW + 1, 0, 1) * (1 - activeness);
  const visibility = clamp(VISIBLE_HALF_WINDOW + 1 - distance, 0, 1);
  return {
    scale: (1 - (1 - SMALL_DOT_SCALE) * shrinking) * visibility,
    opacity: (INACTIVE_DOT_OPACITY + (1 - INACTIVE_DOT_OPACITY) * activeness) * visibility,
  };
}
