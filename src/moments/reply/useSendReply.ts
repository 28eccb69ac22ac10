import { t } from '../../i18n/t';
import { accompanyText } from '../../messaging/accompanyText';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import { useOptionalGroupsClient } from '../../messaging/groups/GroupsProvider';
import { showToast } from '../../native/toast';
import type { MomentItem } from '../feed/historyItems';

/** Where people write about moments. */
export type ReplySource = 'history' | 'catch_up';

/** Sends a text about a moment into the chat with its sender, or with its group. False when it can't even try. */
export function useSendReply(moment: MomentItem | undefined, source: ReplySource) {
  const chats = useChatsClient();
  const groups = useOptionalGroupsClient();

  return (text: string): boolean => {
    if (!moment?.canonical_uid) return false;
    const { canonical_uid: momentId, group_id: group, user } = moment;
    if (!group) {
      const sending = chats.sendText({ friendUid: user, text, momentUid: momentId });
      accompanyText(sending, { source, type: 'friend' });
      return true;
    }
    if (!groups) {
      showToast(t('send_message_toast_error'));
      return false;
    }
    const sending = groups.sendMessage({ groupId: group, text, momentId });
    accompanyText(sending, { source, type: 'group', group });
    return true;
  };
}
