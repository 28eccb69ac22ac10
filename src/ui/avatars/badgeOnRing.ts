import type { ViewStyle } from 'react-native';
import type { AvatarBadgeProps } from './AvatarV2';
import { badgePosition } from './avatarSizes';

/** Places a badge over the avatar's lower right, cut out of the ring by a ring of its own. */
export const badgeOnRing = ({ borderWidth, insetColor }: AvatarBadgeProps): ViewStyle => ({
  position: 'absolute',
  ...badgePosition({ borderWidth }),
  borderWidth,
  borderColor: insetColor,
});
