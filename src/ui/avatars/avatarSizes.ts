import { colors } from '../colors';

/** Outer diameters. */
export const OUTER_CIRCLE_SIZE_VARIANTS = { xl: 116, lg: 86, md: 59, sm: 40, xs: 32, xxs: 24 } as const;

export type AvatarSize = keyof typeof OUTER_CIRCLE_SIZE_VARIANTS;

export const DEFAULT_PLACEHOLDER_BG_COLOR = colors.WHITE10;
export const DEFAULT_PLACEHOLDER_TEXT_ICON_COLOR = colors.WHITE50;
export const DEFAULT_BORDER_COLOR = colors.WHITE10;

/** Widths that replace those derived from the diameter. */
export interface AvatarCustomSizes {
  borderWidth?: number;
  /** The gap between the ring and the inner circle. */
  padding?: number;
}

export function calculateSizesByOuterCircleSize(
  outerCircleSize: number,
  customSizes: AvatarCustomSizes = {},
) {
  const { borderWidth = outerCircleSize / 19.666, padding = outerCircleSize / 23.6 } = customSizes;
  return {
    borderWidth,
    padding,
    innerCircleSize: outerCircleSize - 2 * borderWidth - 2 * padding,
    fontSize: outerCircleSize / 2.95,
  };
}

/** For an inner circle that stands alone, at a diameter of its own. */
export const calculateFontSizeByInnerCircleSize = (innerCircleSize: number) => innerCircleSize / 2.4;

/** A badge measures its own ring too, which is as wide as the avatar's. */
export function calculateBadgeSize(size: AvatarSize, customSizes?: AvatarCustomSizes) {
  const outerCircleSize = OUTER_CIRCLE_SIZE_VARIANTS[size];
  const { borderWidth } = calculateSizesByOuterCircleSize(outerCircleSize, customSizes);
  return outerCircleSize / 3.5 + 2 * borderWidth;
}

export const badgePosition = ({ borderWidth }: { borderWidth: number }) => ({
  right: -1.5 * borderWidth,
  bottom: -1.5 * borderWidth,
});

export const badgeIconSize = ({ badgeSize }: { badgeSize: number }) => 0.45 * badgeSize;
