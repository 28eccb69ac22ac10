import type { AvatarBadgeProps } from './AvatarV2';
import { badgeIconSize } from './avatarSizes';
import { badgeOnRing } from './badgeOnRing';
import { CelebBadge } from './CelebBadge';

/** Marks a celebrity on the ring of `AvatarV2`. */
export const CelebBadgeForAvatar = (avatar: AvatarBadgeProps) => (
  <CelebBadge
    badgeSize={avatar.badgeSize}
    iconSize={badgeIconSize(avatar)}
    insetColor={avatar.insetColor}
    style={badgeOnRing(avatar)}
  />
);
