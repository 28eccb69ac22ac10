import { PixelRatio } from 'react-native';

/**
 * The `lineHeight` that leaves room for accents, descenders and emoji. Texts stretch it by themselves, like
 * their letters, when the user has chosen a larger font.
 */
export const getLineHeight = (fontSize: number) => fontSize * 1.26;

/** How high such a line then stands on the screen, for the boxes around texts. */
export const getSafeLineHeight = (fontSize: number) => getLineHeight(fontSize) * PixelRatio.getFontScale();

/** Fits one glyph into a box of fixed height; also called each frame from animated styles. */
export function getFontSizeForFixedHeightContainer({ containerHeight }: { containerHeight: number }) {
  'worklet';
  return { fontSize: containerHeight * 0.64, lineHeight: containerHeight * 0.96 };
}
