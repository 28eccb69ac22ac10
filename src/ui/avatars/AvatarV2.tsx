import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '../colors';
import { AvatarV2InnerCircle, type AvatarV2InnerCircleProps } from './AvatarV2InnerCircle';
import {
  calculateBadgeSize,
  calculateSizesByOuterCircleSize,
  DEFAULT_BORDER_COLOR,
  OUTER_CIRCLE_SIZE_VARIANTS,
} from './avatarSizes';

/** What a badge needs to know of its avatar. */
export interface AvatarBadgeProps {
  badgeSize: number;
  borderWidth: number;
  insetColor: string;
}

export interface AvatarV2Props extends AvatarV2InnerCircleProps {
  withBorderInGold?: boolean;
  /** Wins over `withBorderInGold`. */
  borderCustomColor?: string;
  /** The colour behind the avatar, so that a badge looks cut out of it. */
  insetColor?: string;
  isLoading?: boolean;
  renderBadge?: (badge: AvatarBadgeProps) => ReactNode;
  /** Draws something else in the ring, as wide as the person would be. */
  renderInner?: (diameter: number) => ReactNode;
}

/** A person in a ring, with an optional badge that overhangs its lower right. */
export function AvatarV2({
  size = 'md',
  withBorderInGold = false,
  borderCustomColor,
  insetColor = 'transparent',
  isLoading = false,
  renderBadge,
  renderInner,
  customSizes,
  ...innerCircle
}: AvatarV2Props) {
  const diameter = OUTER_CIRCLE_SIZE_VARIANTS[size];
  const { borderWidth, padding, innerCircleSize } = calculateSizesByOuterCircleSize(diameter, customSizes);
  return (
    <View
      style={[
        styles.outerCircle,
        {
          width: diameter,
          height: diameter,
          borderWidth,
          padding,
          borderColor: borderCustomColor ?? (withBorderInGold ? colors.YELLOW : DEFAULT_BORDER_COLOR),
          backgroundColor: insetColor,
        },
      ]}
    >
      {isLoading ? (
        <ActivityIndicator size="large" color={colors.WHITE50} />
      ) : renderInner ? (
        renderInner(innerCircleSize)
      ) : (
        <AvatarV2InnerCircle {...innerCircle} size={size} customSizes={customSizes} />
      )}
      {renderBadge?.({ badgeSize: calculateBadgeSize(size, customSizes), borderWidth, insetColor })}
    </View>
  );
}

const styles = StyleSheet.create({
  outerCircle: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
});
