import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { VectorDrawableStyle } from '../icons/VectorDrawable';

/** Turns the one style, list of styles or nothing that a caller gave into entries to append after one's own. */
function normalizeStyle<Style>(style: StyleProp<Style>): StyleProp<Style>[] {
  if (Array.isArray(style)) return style as StyleProp<Style>[];
  return [style ?? ({} as Style)];
}

export const normalizeViewStyle: typeof normalizeStyle<ViewStyle> = normalizeStyle;
export const normalizeTextStyle: typeof normalizeStyle<TextStyle> = normalizeStyle;
export const normalizeVectorDrawableStyle: typeof normalizeStyle<VectorDrawableStyle> = normalizeStyle;
