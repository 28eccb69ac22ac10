/*
 * Centres a named drawing on the golden disc of `BadgeContainer`; disc and drawing are measured
 * separately.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { BrivetVectorDrawable, type VectorDrawableName } from '../icons/VectorDrawable';
import { BadgeContainer } from './BadgeContainer';

interface Props {
  resourceName: VectorDrawableName;
  badgeSize: number;
  iconSize: number;
  /**
   * Tints the whole drawing. Matching what lies behind the badge makes it look cut out of the
   * gold.
   */
  insetColor: string;
  style?: StyleProp<ViewStyle>;
}

/** Marks a person with any drawing, such as the heart of the profile badge. */
export function VectorDrawableBadge({ resourceName, badgeSize, iconSize, insetColor, style }: Props) {
  return (
    <BadgeContainer badgeSize={badgeSize} style={style}>
      <BrivetVectorDrawable
        resourceName={resourceName}
        style={{ width: iconSize, height: iconSize, tintColor: insetColor }}
      />
    </BadgeContainer>
  );
}
