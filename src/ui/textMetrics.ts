import { PixelRatio } from 'react-native';

/** Room for accents, descenders and emoji at the user's own font size. */
export const getSafeLineHeight = (fontSize: number) => fontSize * 1.26 * PixelRatio.getFontScale();

/** Fits one glyph into a box of fixed height; also called each frame from animated styles. */
export function getFontSizeForFixedHeightContainer({ containerHeight }: { containerHeight: number }) {
  'worklet';
  return { fontSize: containerHeight * 0.64, lineHeight: containerHeight * 0.96 };
}
