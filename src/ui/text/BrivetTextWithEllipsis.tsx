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

/** One line of a text variant, cut at the end with an ellipsis, in a box as high as the variant's line. */
export function BrivetTextWithEllipsis({ variant, style, ...text }: Props) {
  const height = getSafeLineHeight(getBrivetTextVariantStyle(variant).fontSize);
  return (
    <BrivetText
      {...text}
      variant={variant}
      numberOfLines={1}
      ellipsizeMode="tail"
      style={[{ includeFontPadding: false, height }, ...normalizeTextStyle(style)]}
    />
  );
}
