/*
 * Puts a star on the golden disc of `BadgeContainer`, which takes size and placement unchanged.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { colors } from '../colors';
import { celebStar } from '../icons/icons';
import { BadgeContainer } from './BadgeContainer';

interface Props {
  badgeSize: number;
  iconSize: number;
  style?: StyleProp<ViewStyle>;
  /**
   * The SVG's current colour. Matching what lies behind the badge makes the star look cut out.
   */
  insetColor?: string;
}

/** Marks a celebrity account. */
export function CelebBadge({
  badgeSize,
  iconSize,
  style,
  insetColor = colors.BOTTOM_SHEET_BACKGROUND,
}: Props) {
  return (
    <BadgeContainer badgeSize={badgeSize} style={style}>
      <SvgXml xml={celebStar} width={iconSize} height={iconSize} color={insetColor} />
    </BadgeContainer>
  );
}
