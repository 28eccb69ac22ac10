import { useDimensions } from '../../ui/useDimensions';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { fitToScreen } from './fitToScreen';

/** Where a picture ends up that is zoomed to the middle of the screen. */
export const useImageZoomDimensions = (layout: MeasuredLayout, margin?: number) =>
  fitToScreen(layout, useDimensions(), margin);
