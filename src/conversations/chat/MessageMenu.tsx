/*
 * Carries out what a long press or a double tap on a message asks for, called through the ref
 * handle. `open` shows the reaction modal if it gets a layout, and otherwise a plain action sheet
 * without reactions; both list what `useMessageActions` returns. A double tap skips the menus and
 * goes straight to `react`, where the modal's choices end up too.
 */
import { type Ref, useCallback, useImperativeHandle, useState } from 'react';
import { logger } from '../../core/logger';
import { useIsFormerFriend } from '../../friends/useIsFormerFriend';
import { t } from '../../i18n/t';
import { MessageBubble } from '../../messaging/cells/MessageBubble';
import { useChatsClient, useConversations } from '../../messaging/chats/ConversationsProvider';
import type { ChatMessage } from '../../messaging/chats/chatMessage';
import { ReactionModal } from '../../messaging/reactionMenu/ReactionModal';
import { dismissKeyboard } from '../../native/keyboard';
import { useAuthState } from '../../session/AuthProvider';
import { logChatSentReaction } from '../../telemetry/events/conversations';
import { useActionSheet } from '../../ui/sheets/useActionSheet';
import { useActionSheetDefaults } from '../../ui/sheets/useActionSheetDefaults';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { useFriendUid } from './useFriendUid';
import { useMessageActions } from './useMessageActions';

const DOUBLE_TAP_EMOJI = '💛';

export interface MessageMenuHandle {
  /** `layout` is the place of a friend's message on the screen. */
  open: (message: ChatMessage, layout?: MeasuredLayout) => void;
  /** Sends a heart, or takes back whatever the user reacted with. */
  toggleHeart: (message: ChatMessage) => void;
}

interface Props {
  ref: Ref<MessageMenuHandle>;
  conversationUid: string;
}

/** What people do with a message of a chat, apart from reading it. */
export function MessageMenu({ ref, conversationUid }: Props) {
  const { authUserId } = useAuthState();
  const chats = useChatsClient();
  const isOver = useIsFormerFriend(useFriendUid(conversationUid));
  const { showActionSheetWithOptions } = useActionSheet();
  const actionSheetDefaults = useActionSheetDefaults();
  // Stays set after closing, when only `isOpen` turns false, so the modal still has its message
  // and place while it goes away.
  const [pressed, setPressed] = useState<{ message: ChatMessage; layout: MeasuredLayout }>();
  const [isOpen, setOpen] = useState(false);
  const close = useCallback(() => setOpen(false), []);
  const listActions = useMessageActions(conversationUid, close);

  // The menu of a message that its sender takes back meanwhile goes with it.
  const isThere = useConversations(({ histories }) =>
    histories[conversationUid]?.messages.some(({ uid }) => uid === pressed?.message.uid),
  );

  // Null means that the user has not reacted, and `toggleHeart` chooses between adding and
  // removing by it.
  const findOwnEmoji = ({ reactions }: ChatMessage) =>
    reactions.find(({ sender }) => sender === authUserId)?.emoji ?? null;

  const react = async ({ uid }: ChatMessage, emoji: string, remove: boolean, doubleTap = false) => {
    // Without a uid there is nothing to name the message by to the server. Former friends cannot
    // react, not even by a double tap, which does not pass the modal's `canReact`.
    if (!uid || isOver) return;
    const message = { conversationUid, messageUid: uid };
    // Logged before the request, so failed attempts count as well.
    logChatSentReaction({ doubleTap, reaction: remove ? undefined : emoji, remove, type: 'friend' });
    try {
      await (remove ? chats.removeReaction(message, emoji) : chats.addReaction(message, emoji));
    } catch (cause) {
      // Handled here because the callers do not wait for the promise, and a rejection would reach
      // nobody.
      logger.error(
        new Error(`Failed to ${remove ? 'remove' : 'add'} reaction ${emoji}`, { cause }),
        remove ? 'removeChatMessageReaction' : 'sendChatMessageReaction',
      );
    }
  };

  const openActionSheet = (message: ChatMessage) => {
    // Flattened, because the sheet answers with one index over all groups. For two actions, cancel
    // is index 2: `actions[2]` is undefined, so nothing is called, and a missing index becomes -1
    // with the same result.
    const actions = listActions(message).flat();
    // Gives the positions of the marked actions. For copy followed by unsend, `isDestructive`
    // gives [1] and `isDisabled` an empty list.
    const indicesOf = (mark: 'isDestructive' | 'isDisabled') =>
      actions.flatMap((action, index) => (action[mark] ? index : []));
    dismissKeyboard();
    showActionSheetWithOptions(
      {
        ...actionSheetDefaults,
        options: [...actions.map(({ label }) => label), t('cancel')],
        cancelButtonIndex: actions.length,
        destructiveButtonIndex: indicesOf('isDestructive'),
        disabledButtonIndices: indicesOf('isDisabled'),
      },
      (index) => actions[index ?? -1]?.onPress(),
    );
  };

  // Without a dependency list the handle is made anew on each render, so it sees the current
  // friendship and reactions. Callers should go through the ref each time and not hold on to a
  // method.
  useImperativeHandle(ref, () => ({
    open(message, layout) {
      if (!layout) return openActionSheet(message);
      setPressed({ message, layout });
      setOpen(true);
    },
    toggleHeart(message) {
      const own = findOwnEmoji(message);
      react(message, own ?? DOUBLE_TAP_EMOJI, own !== null, true);
    },
  }));

  // Holds only until the first press with a layout. It has to stay below the hooks, which must run
  // on every render.
  if (!pressed) return null;
  const { message, layout } = pressed;
  return (
    <ReactionModal
      visible={isOpen && isThere === true}
      messageLayout={layout}
      actionGroups={listActions(message)}
      currentEmoji={findOwnEmoji(message)}
      existingEmojis={message.reactions.flatMap(({ sender, emoji }) => (sender === authUserId ? [] : emoji))}
      canReact={!isOver}
      onClose={close}
      onSelectReaction={(emoji, isCurrent) => react(message, emoji, isCurrent)}
      renderFloatingMessage={() => <MessageBubble isSelf={false} text={message.body} />}
    />
  );
}
