export type BrivetButtonSize = 'small' | 'medium' | 'large';

const SIZES = {
  small: { height: 13, width: 12 },
  medium: { height: 15, width: 14 },
  large: { height: 15, width: 14 },
};

/** The box of an icon beside a button's label. */
export const iconSize = (size: BrivetButtonSize) => SIZES[size];
