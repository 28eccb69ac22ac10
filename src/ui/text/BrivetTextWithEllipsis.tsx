import {
  BrivetText,
  type BrivetTextProps,
  type BrivetTextVariant,
  getBrivetTextVariantStyle,
} from './BrivetText';
import { normalizeTextStyle } from './normalizeStyle';
import { getSafeLineHeight } from './textMetrics';

interface Props extends BrivetTextProps {
  variant: BrivetTextVariant;
}

/** A text variant, cut at the end with an ellipsis. A single line stands in a box as high as the variant's line. */
export function BrivetTextWithEllipsis({ variant, numberOfLines = 1, style, ...text }: Props) {
  const height = getSafeLineHeight(getBrivetTextVariantStyle(variant).fontSize);
  return (
    <BrivetText
      {...text}
      variant={variant}
      numberOfLines={numberOfLines}
      ellipsizeMode="tail"
      style={[{ includeFontPadding: false }, numberOfLines === 1 && { height }, ...normalizeTextStyle(style)]}
    />
  );
}
