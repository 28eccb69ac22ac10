import type { VectorDrawableName } from '../icons/VectorDrawable';
import type { AvatarBadgeProps } from './AvatarV2';
import { badgeIconSize } from './avatarSizes';
import { badgeOnRing } from './badgeOnRing';
import { VectorDrawableBadge } from './VectorDrawableBadge';

interface Props extends AvatarBadgeProps {
  resourceName: VectorDrawableName;
}

/** Puts any drawing, such as the heart of the profile badge, on the ring of `AvatarV2`. */
export const VectorDrawableBadgeForAvatar = ({ resourceName, ...avatar }: Props) => (
  <VectorDrawableBadge
    resourceName={resourceName}
    badgeSize={avatar.badgeSize}
    iconSize={badgeIconSize(avatar)}
    insetColor={avatar.insetColor}
    style={badgeOnRing(avatar)}
  />
);
