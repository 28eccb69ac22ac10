/*
 * Holds the reaction menu of a group chat and carries out what is chosen in it. A parent opens it
 * through the ref with a message and its measured layout, or toggles a heart without opening
 * anything. The pressed message is looked up again by id in `messages` at each render, so
 * reactions, actions and the floating copy follow the present state. Reacting and reporting go
 * through the groups client, and their failures are caught and logged here.
 */
import { setStringAsync } from 'expo-clipboard';
import { type Ref, useCallback, useImperativeHandle, useState } from 'react';
import { logger } from '../../core/logger';
import { t } from '../../i18n/t';
import { MessageBubble } from '../../messaging/cells/MessageBubble';
import { useGroupsClient } from '../../messaging/groups/GroupsProvider';
import type { GroupMessage } from '../../messaging/groups/group';
import { getBodyMoment, getBodyText } from '../../messaging/groups/messageBody';
import type { FloatingActionItem } from '../../messaging/reactionMenu/FloatingActionSheet';
import { ReactionModal } from '../../messaging/reactionMenu/ReactionModal';
import { dismissKeyboard } from '../../native/keyboard';
import { showToast } from '../../native/toast';
import { useAuthState } from '../../session/AuthProvider';
import { logChatSentReaction, logReportedConversationMessage } from '../../telemetry/events/conversations';
import { useDialog } from '../../ui/dialog/Dialog';
import { openSheet } from '../../ui/sheets/openSheets';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { groupReactionsSheet } from './groupReactionsSheet';
import { ChatMoment } from './MomentBubble';

const DOUBLE_TAP_EMOJI = '💛';

export interface GroupMessageMenuHandle {
  open: (message: GroupMessage, layout: MeasuredLayout) => void;
  /** Sends a heart, or takes back whatever the user reacted with. */
  toggleHeart: (message: GroupMessage) => void;
}

interface Props {
  ref: Ref<GroupMessageMenuHandle>;
  /** As they are now: reactions come and go while the menu is open. */
  messages: readonly GroupMessage[];
}

/** What people do with a message of a group, apart from reading it. */
export function GroupMessageMenu({ ref, messages }: Props) {
  const { authUserId } = useAuthState();
  const client = useGroupsClient();
  // Outlives closing: only `isOpen` goes back to false, so the modal stays rendered with its
  // message and is told by `visible` to go away.
  const [pressed, setPressed] = useState<{ message: GroupMessage; layout: MeasuredLayout }>();
  const [isOpen, setOpen] = useState(false);
  const close = useCallback(() => setOpen(false), []);
  const listActions = useGroupMessageActions(close);

  const findOwnEmoji = ({ reactions }: GroupMessage) =>
    reactions.find(({ userId }) => userId === authUserId)?.emoji ?? null;

  // Handles a failed request itself, so callers neither wait for it nor catch anything.
  const react = ({ id, groupId }: GroupMessage, emoji: string, remove: boolean) =>
    (remove ? client.removeReaction(id, groupId) : client.addReaction(emoji, id, groupId)).catch((cause) =>
      logger.error(new Error(`Failed to ${remove ? 'remove' : 'add'} group reaction`, { cause })),
    );

  // Without a list of dependencies the handle is made anew at each render, so it doesn't hold on
  // to an old `authUserId` or client.
  useImperativeHandle(ref, () => ({
    open(message, layout) {
      dismissKeyboard();
      setPressed({ message, layout });
      setOpen(true);
    },
    // If the user has already reacted with 😂, that 😂 is removed and no heart is added; if with
    // nothing, 💛 is added.
    toggleHeart(message) {
      const own = findOwnEmoji(message);
      react(message, own ?? DOUBLE_TAP_EMOJI, own !== null);
    },
  }));

  if (!pressed) return null;
  const current = messages.find(({ id }) => id === pressed.message.id);
  // The pressed copy steps in once the message is gone from the list, so that the hidden modal
  // still has something to draw.
  const message = current ?? pressed.message;
  const isSelf = message.senderId === authUserId;
  return (
    <ReactionModal
      // The menu of a message that its sender takes back goes with it.
      visible={isOpen && current !== undefined}
      messageLayout={pressed.layout}
      actionGroups={listActions(message, isSelf)}
      currentEmoji={findOwnEmoji(message)}
      existingEmojis={message.reactions.flatMap(({ userId, emoji }) => (userId === authUserId ? [] : emoji))}
      canReact={!isSelf}
      onClose={close}
      onSelectReaction={(emoji, isCurrent) => {
        // `isCurrent` turns the choice into a removal, and the log then names no reaction.
        react(message, emoji, isCurrent);
        logChatSentReaction({
          doubleTap: false,
          reaction: isCurrent ? undefined : emoji,
          remove: isCurrent,
          type: 'group',
          group: message.groupId,
        });
      }}
      renderFloatingMessage={() => <FloatingCopy message={message} isSelf={isSelf} />}
    />
  );
}

function FloatingCopy({ message: { body }, isSelf }: { message: GroupMessage; isSelf: boolean }) {
  // A body with text is copied as a bubble even if it has a moment too; only a moment without text
  // is drawn as one.
  const text = getBodyText(body);
  const moment = getBodyMoment(body);
  // It lies exactly where the message does, so it is as wide without any help.
  return moment && !text ? (
    <ChatMoment moment={moment} />
  ) : (
    <MessageBubble isSelf={isSelf} inGroup text={text} style={{ maxWidth: '100%' }} />
  );
}

/** What the menu of a message offers besides reactions. */
function useGroupMessageActions(closeMenu: () => void) {
  const client = useGroupsClient();
  const { openDialog } = useDialog();
  // One flag for all messages: it lives in `GroupMessageMenu`, which outlasts the closing of the
  // menu, so a menu opened meanwhile shows reporting as disabled.
  const [isReporting, setReporting] = useState(false);

  const report = async ({ id, groupId }: GroupMessage) => {
    setReporting(true);
    try {
      await client.reportMessage(id, groupId);
      logReportedConversationMessage();
      showToast(t('report_message_toast_success'));
    } catch (cause) {
      showToast(t('report_message_toast_error'));
      logger.error(new Error('Error reporting group message', { cause }), 'reportGroupMessage');
    } finally {
      setReporting(false);
    }
  };

  const confirmReporting = (message: GroupMessage) =>
    openDialog({
      title: t('report_message_confirmation_title'),
      message: t('report_message_confirmation_body'),
      buttons: [
        { text: t('cancel') },
        { text: t('report'), type: 'destructive', onPress: () => report(message) },
      ],
    });

  // Each inner array is a group of its own. Another person's text with reactions gives
  // [[reactions, copy], [report]]; one's own moment without reactions gives [[]], a single empty
  // group.
  return (message: GroupMessage, isSelf: boolean): FloatingActionItem[][] => {
    const forAll: FloatingActionItem[] = [];
    if (message.reactions.length > 0) {
      forAll.push({
        id: 'reactions',
        icon: 'ic_reactions',
        label: t('reactions'),
        onPress() {
          openSheet(groupReactionsSheet, { message });
          closeMenu();
        },
      });
    }
    if (message.body.type !== 'moment') {
      forAll.push({
        id: 'copy',
        icon: 'ic_copy',
        label: t('copy'),
        onPress() {
          setStringAsync(getBodyText(message.body));
          showToast(t('message_copied'));
          closeMenu();
        },
      });
    }
    if (isSelf) return [forAll];
    const forOthers: FloatingActionItem = {
      id: 'report',
      icon: 'ic_flag',
      label: t(isReporting ? 'report_message_in_process' : 'report_message'),
      isDestructive: true,
      isDisabled: isReporting,
      // The menu goes at once, while the report is sent only when the button in the dialog is
      // pressed.
      onPress() {
        confirmReporting(message);
        closeMenu();
      },
    };
    return [forAll, [forOthers]];
  };
}
