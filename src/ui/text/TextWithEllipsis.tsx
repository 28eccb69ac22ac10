import { StyleSheet, Text, type TextProps } from 'react-native';
import { normalizeTextStyle } from './normalizeStyle';

/** One line, cut at the end with an ellipsis. */
export function TextWithEllipsis({ style, ...text }: TextProps) {
  return (
    <Text
      {...text}
      numberOfLines={1}
      ellipsizeMode="tail"
      style={[styles.text, ...normalizeTextStyle(style)]}
    />
  );
}

const styles = StyleSheet.create({ text: { includeFontPadding: false } });
