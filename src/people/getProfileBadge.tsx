/*
 * Chooses the component that an avatar draws as its badge, from two fields of a person's record.
 */
import type { AvatarV2Props } from '../ui/avatars/AvatarV2';
import { CelebBadgeForAvatar } from '../ui/avatars/CelebBadgeForAvatar';
import { VectorDrawableBadgeForAvatar } from '../ui/avatars/VectorDrawableBadgeForAvatar';
import { doesUserHaveProfileBadge } from './users';

interface Badged {
  celebrity?: boolean | null;
  badge?: string | null;
}

/** What somebody's avatar carries on its ring, if anything. */
export function getProfileBadge({ celebrity, badge }: Badged): AvatarV2Props['renderBadge'] {
  // Comes first, so a celebrity who also wears the heart shows only the celebrity badge.
  if (celebrity) return CelebBadgeForAvatar;
  if (!doesUserHaveProfileBadge(badge)) return undefined;
  return (avatar) => <VectorDrawableBadgeForAvatar {...avatar} resourceName="ic_gold_heart" />;
}
