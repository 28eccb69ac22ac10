/*
 * Puts together the copy, unsend and report entries of a message menu. The hook returns a function
 * that lists them for one message, in groups: a single group for the user's own, a second one with
 * the report entry for others. Unsending and reporting first ask in a dialog, and only its
 * destructive button starts the request. Failures end in a toast and a log entry, so the promises
 * do not reject for them.
 */
import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import type { ChatMessage } from '../../messaging/chats/chatMessage';
import type { FloatingActionItem } from '../../messaging/reactionMenu/FloatingActionSheet';
import { showToast } from '../../native/toast';
import { useAuthState } from '../../session/AuthProvider';
import { logReportedConversationMessage, logUnsentChatMessage } from '../../telemetry/events/conversations';
import { useDialog } from '../../ui/dialog/Dialog';
import { androidUnsendMessageEnabled } from '../remoteValues';

/**
 * In milliseconds, like `createdAt` and `Date.now()`, with which it is compared.
 */
const DAY = 24 * 60 * 60 * 1000;

/** What the menu of a message offers besides reactions. */
export function useMessageActions(conversationUid: string, closeMenu: () => void) {
  const { authUserId } = useAuthState();
  const chats = useChatsClient();
  const { openDialog } = useDialog();
  // One flag for the whole hook and not for each message: while one report is under way, the entry
  // is disabled for the others too.
  const [isReporting, setReporting] = useState(false);

  const unsend = async (messageUid: string) => {
    // The position is taken before the request, because the message may have left the history
    // afterwards. If it is not found, the index is -1: the message is still unsent, but no
    // position is logged.
    const messages = chats.getState().histories[conversationUid]?.messages ?? [];
    const index = messages.findIndex(({ uid }) => uid === messageUid);
    try {
      await chats.unsend({ conversationUid, messageUid });
      if (index >= 0) logUnsentChatMessage(index);
    } catch (cause) {
      showToast(t('unsend_message_toast_error'));
      logger.error(new Error(`Error deleting chat message: ${cause}`, { cause }), 'deleteChatMessage');
    }
  };

  const report = async (messageUid: string) => {
    setReporting(true);
    try {
      await chats.report({ conversationUid, messageUid });
      logReportedConversationMessage();
      showToast(t('report_message_toast_success'));
    } catch (cause) {
      showToast(t('report_message_toast_error'));
      logger.error(new Error(`Error reporting chat message: ${cause}`, { cause }), 'reportMessage');
    } finally {
      // Runs after success and failure alike, so that a failed report can be tried again.
      setReporting(false);
    }
  };

  const confirmUnsending = (messageUid: string) =>
    openDialog({
      title: t('unsend_message_confirmation_title'),
      message: t('unsend_message_confirmation_body'),
      buttons: [
        { text: t('cancel') },
        { text: t('unsend'), type: 'destructive', onPress: () => unsend(messageUid) },
      ],
    });

  const confirmReporting = (messageUid: string) =>
    openDialog({
      title: t('report_message_confirmation_title'),
      message: t('report_message_confirmation_body'),
      buttons: [
        { text: t('cancel') },
        { text: t('report'), type: 'destructive', onPress: () => report(messageUid) },
      ],
    });

  // The outer array holds the groups and the inner ones their entries. `MessageMenu` hands the
  // groups to its modal as they are and flattens them for the action sheet.
  return ({ uid, sender, body, createdAt }: ChatMessage): FloatingActionItem[][] => {
    const isSelf = sender === authUserId;
    const forOwn: FloatingActionItem[] = [
      {
        id: 'copy',
        icon: 'ic_copy',
        label: t('copy'),
        onPress() {
          setStringAsync(body);
          showToast(t('message_copied'));
          closeMenu();
        },
      },
    ];
    // Offered for the user's own messages that have a uid and are less than 24 hours old by the
    // phone's clock: one from 23 hours ago qualifies, one from exactly 24 does not. The age is
    // checked when the entries are listed, not again when the dialog is confirmed.
    if (isSelf && uid && androidUnsendMessageEnabled() && createdAt > Date.now() - DAY) {
      forOwn.push({
        id: 'unsend',
        icon: 'ic_delete',
        label: t('unsend'),
        isDestructive: true,
        onPress() {
          confirmUnsending(uid);
          closeMenu();
        },
      });
    }
    const forOthers: FloatingActionItem[] = [
      {
        id: 'report',
        icon: 'ic_block',
        label: t(isReporting ? 'report_message_in_process' : 'report_message'),
        isDestructive: true,
        isDisabled: isReporting,
        onPress() {
          // Without a uid there is nothing to report, and the press only closes the menu.
          if (uid) confirmReporting(uid);
          closeMenu();
        },
      },
    ];
    return isSelf ? [forOwn] : [forOwn, forOthers];
  };
}
