import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Group } from '../../messaging/groups/group';
import { getGroupActivityTimestamp, isGroupRead } from '../../messaging/groups/groupReadState';
import { GroupAvatar } from '../../messaging/groups/members/GroupAvatar';
import { getMemberName } from '../../messaging/groups/members/getMemberName';
import { listNamedUids } from '../../messaging/groups/members/listNamedUids';
import { useGroupTitle } from '../../messaging/groups/members/useGroupTitle';
import { useResolveUsers } from '../../messaging/groups/members/useResolveUsers';
import { useAuthState } from '../../session/AuthProvider';
import { colors } from '../../ui/colors';
import { ConversationRow } from './ConversationRow';
import { describeGroupMessage } from './describeGroupMessage';

interface Props {
  group: Group;
  onPress: () => void;
}

export function GroupConversationCell({ group, onPress }: Props) {
  const { authUserId } = useAuthState();
  const isUnread = !isGroupRead(group, authUserId);
  return (
    <ConversationRow
      avatar={
        <View style={[styles.ring, isUnread && styles.unread]}>
          <GroupAvatar groupId={group.id} size={49} borderRadius={24.5} />
        </View>
      }
      title={useGroupTitle(group.id)}
      preview={useGroupMessagePreview(group)}
      time={getGroupActivityTimestamp(group)}
      isUnread={isUnread}
      onPress={onPress}
    />
  );
}

function useGroupMessagePreview({ latestMessage }: Group) {
  const { authUserId: ownUid } = useAuthState();
  const { users } = useResolveUsers(
    useMemo(() => (latestMessage ? listNamedUids(latestMessage) : []), [latestMessage]),
  );
  if (!latestMessage) return '';
  const getName = (uid: string) => getMemberName(users.get(uid), uid, ownUid);
  return describeGroupMessage(latestMessage, { ownUid, getName });
}

const styles = StyleSheet.create({
  ring: {
    width: 59,
    height: 59,
    borderRadius: 29.5,
    borderWidth: 3,
    borderColor: colors.WHITE20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  unread: { borderColor: colors.GOLD_PRIMARY },
});
