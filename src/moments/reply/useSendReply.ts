import { logger } from '../../core/logger';
import { endTrace, startTrace } from '../../core/traces';
import { t } from '../../i18n/t';
import { useSendTextToFriend } from '../../messaging/chats/FriendTextsProvider';
import { useOptionalGroupsClient } from '../../messaging/groups/GroupsProvider';
import { showToast } from '../../native/toast';
import { logSentConversationMessage } from '../../telemetry/events/conversations';
import type { MomentItem } from '../feed/historyItems';

const TRACE = 'send_message';

/** Sends a text about a moment into the chat with its sender, or with its group. False when it can't even try. */
export function useSendReply(moment: MomentItem | undefined) {
  const sendTextToFriend = useSendTextToFriend();
  const groups = useOptionalGroupsClient();

  return (text: string): boolean => {
    if (!moment?.canonical_uid) return false;
    const { canonical_uid: momentId, group_id: group, user } = moment;
    if (group && !groups) {
      showToast(t('send_message_toast_error'));
      return false;
    }
    const deliver = () =>
      group && groups
        ? groups.sendMessage({ groupId: group, text, momentId })
        : sendTextToFriend({ friendUid: user, text, momentUid: momentId });

    startTrace(TRACE);
    deliver()
      .then(() => logSentConversationMessage({ source: 'history', type: group ? 'group' : 'friend', group }))
      .catch((cause) => {
        logger.error(new Error('Failed to send message', { cause }));
        showToast(t('send_message_toast_error'));
      })
      .finally(() => endTrace(TRACE));
    return true;
  };
}
