import { useMemo } from 'react';
import { getCdnDownloadUrl } from '../../../media/cdn';
import { CachedImage } from '../../../native/CachedImage';
import { useAuthState } from '../../../session/AuthProvider';
import { useGroupById } from '../GroupsProvider';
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
  if (!group.imageUrl) return <GroupAvatarCluster {...props} borderRadius={borderRadius} />;
  return (
    <CachedImage
      source={{ uri: getCdnDownloadUrl(group.imageUrl) }}
      style={{ width: size, height: size, borderRadius: borderRadius ?? size / 2 }}
    />
  );
}

/** The faces of a group's members, whether it has a picture or not. */
export function GroupAvatarCluster({ groupId, primaryUserId, ...frame }: Props) {
  const { authUserId } = useAuthState();
  const members = useGroupById(groupId)?.users;
  const { groupUsers } = useGroupUsers({ groupId, includeSelf: primaryUserId !== undefined });
  const users = useMemo(() => {
    const uids = (members ?? [])
      .map(({ userId }) => userId)
      .filter((uid) => uid !== authUserId || uid === primaryUserId)
      .sort((a, b) => Number(b === primaryUserId) - Number(a === primaryUserId) || a.localeCompare(b));
    return new Map(uids.slice(0, MAX_DISPLAYED_AVATARS).map((uid) => [uid, groupUsers.get(uid)]));
  }, [members, groupUsers, authUserId, primaryUserId]);
  return <MemberAvatarCluster {...frame} users={users} />;
}
