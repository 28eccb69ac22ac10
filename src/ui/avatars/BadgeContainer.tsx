/*
 * Lays a golden gradient over a round badge and centres its children, usually an icon, on it. It
 * knows nothing of avatars: callers choose the diameter and place it through `style`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { normalizeViewStyle } from '../text/normalizeStyle';

export const BADGE_GRADIENT_COLORS = ['#FFD566', '#FFB800'] as const;

interface Props {
  /** Diameter of the disc with any border that `style` adds. */
  badgeSize: number;
  /**
   * Comes after the disc's own styles, so it wins where both set the same. A border lies within
   * `badgeSize` and leaves less room for the gradient.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The golden disc that marks a person. */
export function BadgeContainer({ badgeSize, style, children }: Props) {
  return (
    <View
      aria-hidden
      style={[styles.disc, { width: badgeSize, height: badgeSize }, ...normalizeViewStyle(style)]}
    >
      <LinearGradient colors={BADGE_GRADIENT_COLORS} style={styles.gradient}>
        {children}
      </LinearGradient>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { overflow: 'hidden', borderRadius: 999 },
  gradient: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
