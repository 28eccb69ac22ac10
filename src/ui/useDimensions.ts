import { useMemo } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getScreenSize } from '../native/screen';

const { width, height } = getScreenSize();
const aspectRatio = height / width;
const isVerticallyShort = aspectRatio < 1.8;

export const HEADER_HEIGHT = isVerticallyShort ? 45 : 72;
export const SAFE_AREA_TOP_EDGE_ONLY = ['top'] as const;

/** The corner radius of a picture, card or thumbnail is its width divided by this. */
export const IMAGE_BORDER_RADIUS_DIVISOR = 6.9;

const screen = {
  appHeight: height,
  appWidth: width,
  aspectRatio,
  isVerticallyShort,
  // On tablets and in wide windows the square leaves room for what lies below it.
  cameraWidth: Math.min(isVerticallyShort ? width - 40 : width, 0.6 * height),
  headerHeight: HEADER_HEIGHT,
};

export type Dimensions = typeof screen & { insets: { bottom: number; top: number } };

/** The size of the whole screen, read once at start, with the current safe-area insets. */
export function useDimensions(): Dimensions {
  const { bottom, top } = useSafeAreaInsets();
  return useMemo(() => ({ ...screen, insets: { bottom, top } }), [bottom, top]);
}
