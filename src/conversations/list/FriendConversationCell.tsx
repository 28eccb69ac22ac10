import { FriendsContext } from '../../friends/FriendsProvider';
import { t } from '../../i18n/t';
import type { Conversation } from '../../messaging/chats/conversation';
import { useIsGroupCreationEnabled } from '../../messaging/groups/GroupsProvider';
import { useAuthState } from '../../session/AuthProvider';
import { AvatarV2 } from '../../ui/avatars/AvatarV2';
import { ConversationRow } from './ConversationRow';
import { formatLatestMessage } from './formatLatestMessage';

interface Props {
  friendUid: string | undefined;
  /** Missing while nobody has written anything. */
  conversation?: Conversation;
  onPress: () => void;
}

/** A friend and what was last said. */
export function FriendConversationCell({ friendUid, conversation, onPress }: Props) {
  const friend = FriendsContext.useContextSelector((value) => value?.friends[friendUid ?? '']);
  const { authUserId } = useAuthState();
  const canBegin = useIsGroupCreationEnabled();
  if (!friend || !authUserId) return null;
  const isUnread = conversation?.isRead === false;
  return (
    <ConversationRow
      avatar={<AvatarV2 contactOrUser={friend} withBorderInGold={isUnread} />}
      title={`${friend.first_name} ${friend.last_name}`}
      preview={
        conversation
          ? formatLatestMessage(conversation.latestMessage, authUserId, friend)
          : t(canBegin ? 'start_the_convo' : 'no_replies_yet')
      }
      time={conversation?.latestMessage.createdAt}
      isUnread={isUnread}
      onPress={onPress}
    />
  );
}
