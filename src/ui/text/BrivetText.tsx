import type { Ref } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { type ColorName, colors } from '../colors';
import { normalizeTextStyle } from './normalizeStyle';
import { getLineHeight } from './textMetrics';

const variant = (fontSize: number, letterSpacing: number) => ({
  fontSize,
  lineHeight: getLineHeight(fontSize),
  letterSpacing,
});

const variants = StyleSheet.create({
  largeTitle: variant(34, 0),
  title1: variant(28, 0),
  title2: variant(22, 0),
  title3: variant(20, 0),
  chatMessage: variant(18, -0.03),
  body: variant(17, 0.17),
  callout: variant(16, 0.32),
  footnote: variant(13, 0.54),
  caption1: variant(12, 0.24),
  caption2: variant(11, 0.22),
});

// Each weight is a family of its own, so no numeric weight is set: one would thicken the glyphs twice.
const weights = StyleSheet.create({
  400: { fontFamily: 'ProximaSoft' },
  500: { fontFamily: 'ProximaSoftMedium' },
  600: { fontFamily: 'ProximaSoftSemibold' },
  700: { fontFamily: 'ProximaSoftBold' },
});

const styles = StyleSheet.create({ common: { verticalAlign: 'middle' } });

/** Breaks centred text into lines of like length. Phones know this as a property, browsers as a style. */
const balanced = { textWrap: 'balance' } as TextStyle;

export type BrivetTextVariant = keyof typeof variants;
export type BrivetTextWeight = keyof typeof weights;

export const getBrivetTextVariantStyle = (name: BrivetTextVariant) => variants[name];

export interface BrivetTextProps extends TextProps {
  ref?: Ref<Text>;
  variant?: BrivetTextVariant;
  weight?: BrivetTextWeight;
  color?: ColorName;
  fontSize?: number;
  lineHeight?: number;
  textAlign?: TextStyle['textAlign'];
}

export function BrivetText({
  variant,
  weight,
  color = 'WHITE',
  fontSize,
  lineHeight,
  textAlign,
  style,
  ...text
}: BrivetTextProps) {
  return (
    <Text
      textBreakStrategy={textAlign === 'center' ? 'balanced' : undefined}
      {...text}
      style={[
        styles.common,
        variant && variants[variant],
        weight && weights[weight],
        { color: colors[color] },
        fontSize ? { fontSize } : undefined,
        lineHeight ? { lineHeight } : undefined,
        textAlign ? { textAlign } : undefined,
        // In browsers it would let a text of one line wrap, and lose its end without an ellipsis.
        textAlign === 'center' && text.numberOfLines !== 1 && balanced,
        ...normalizeTextStyle(style),
      ]}
    />
  );
}
