import { useUserProfiles } from '../../people/useUserProfiles';
import { useAuthState } from '../../session/AuthProvider';
import type { MomentItem } from '../feed/historyItems';

/** Who sent a moment to a group, which can be somebody who is no friend. Nobody for all other moments. */
export function useGroupMomentSender(item: Pick<MomentItem, 'user' | 'group_id'> | undefined) {
  const { authUserId } = useAuthState();
  const senderUid = item?.group_id && item.user !== authUserId ? item.user : undefined;
  const { usersById } = useUserProfiles(senderUid ? [senderUid] : []);
  return senderUid ? usersById[senderUid] : undefined;
}
