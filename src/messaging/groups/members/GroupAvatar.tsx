import { useMemo } from 'react';
import { getCdnDownloadUrl } from '../../../media/cdn';
import { CachedImage } from '../../../native/CachedImage';
import { useAuthState } from '../../../session/AuthProvider';
import { useGroupById } from '../GroupsProvider';
import type { Group } from '../group';
import { MAX_DISPLAYED_AVATARS } from './clusterLayout';
import { MemberAvatarCluster } from './MemberAvatarCluster';
import { useGroupUsers } from './useGroupUsers';

interface Props {
  groupId: string;
  size: number;
  borderRadius?: number;
  /** Who comes first among the faces of a group without a picture: even the user, who is left out otherwise. */
  primaryUserId?: string;
}

/** A group's picture, else the faces of its members. */
export function GroupAvatar({ borderRadius, ...props }: Props) {
  const { groupId, size } = props;
  const group = useGroupById(groupId);
  if (!group) return null;
  if (!group.imageUrl) return <GroupAvatarCluster {...props} group={group} borderRadius={borderRadius} />;
  return (
    <CachedImage
      source={{ uri: getCdnDownloadUrl(group.imageUrl) }}
      style={{ width: size, height: size, borderRadius: borderRadius ?? size / 2 }}
    />
  );
}

function GroupAvatarCluster({ group, primaryUserId, ...frame }: Props & { group: Group }) {
  const { authUserId } = useAuthState();
  const { groupUsers } = useGroupUsers({ groupId: group.id, includeSelf: primaryUserId !== undefined });
  const users = useMemo(() => {
    const uids = group.users
      .map(({ userId }) => userId)
      .filter((uid) => uid !== authUserId || uid === primaryUserId)
      .sort((a, b) => Number(b === primaryUserId) - Number(a === primaryUserId) || a.localeCompare(b));
    return new Map(uids.slice(0, MAX_DISPLAYED_AVATARS).map((uid) => [uid, groupUsers.get(uid)]));
  }, [group.users, groupUsers, authUserId, primaryUserId]);
  return <MemberAvatarCluster {...frame} users={users} />;
}
