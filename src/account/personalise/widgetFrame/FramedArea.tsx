/*
 * Builds a frame from two nested boxes: a gradient whose padding shows as the coloured band, and a
 * clipped surface inside it for the children.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../../../ui/colors';
import { FRAME_COLORS, type WidgetFrameType } from '../../../widget/frameColors';
import { BORDER_RADIUS, BORDER_WIDTH, NESTED_BORDER } from './frameMeasures';

interface Props {
  type: WidgetFrameType;
  /**
   * The outer measure, band included: 150 leaves 144 for the children, with a band of 3 on either
   * side.
   */
  width: number;
  height: number;
  children?: ReactNode;
}

/** A frame around what the widget shows. */
export const FramedArea = ({ type, width, height, children }: Props) => (
  <LinearGradient colors={FRAME_COLORS[type]} style={[styles.frame, { width, height }]}>
    <View style={styles.area}>{children}</View>
  </LinearGradient>
);

const styles = StyleSheet.create({
  frame: { padding: BORDER_WIDTH, borderRadius: BORDER_RADIUS },
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: NESTED_BORDER,
    backgroundColor: colors.BOTTOM_SHEET_SURFACE,
  },
});
