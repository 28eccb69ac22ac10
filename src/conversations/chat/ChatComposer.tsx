/*
 * Connects the shared message input to the chat with one friend. The text is kept by
 * `useComposerText` under the friend's uid, and `send` hands it to the chats client. Its boolean
 * tells whether the text was taken: the field is emptied only on true. Emojis go through the same
 * `send`, but leave the written text where it is.
 */
import type { Ref } from 'react';
import { useIsFormerFriend } from '../../friends/useIsFormerFriend';
import { t } from '../../i18n/t';
import { accompanyText } from '../../messaging/accompanyText';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import { SendMessageInput, type SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { useComposerText } from '../../messaging/composer/useComposerText';
import { useIsGroupsEnabled } from '../../messaging/groups/GroupsProvider';
import { colors } from '../../ui/colors';
import { useDimensions } from '../../ui/useDimensions';

interface Props {
  ref?: Ref<SendMessageInputHandle>;
  /** Missing while the conversation is still on its way to the phone. */
  friendUid: string | undefined;
  onSend?: () => void;
  disabled?: boolean;
  /** The first words to somebody go out without the blanks around them. */
  isFirst?: boolean;
}

/** Where the next message is written. */
export function ChatComposer({ ref, friendUid, onSend, disabled = false, isFirst = false }: Props) {
  const { appHeight } = useDimensions();
  const chats = useChatsClient();
  const isOver = useIsFormerFriend(friendUid);
  const offersEmojis = useIsGroupsEnabled();
  const [inputText, setInputText] = useComposerText('friend', friendUid);

  const send = (text: string) => {
    // False keeps the text in the field when there is no friend to send it to yet, or no longer
    // one.
    if (!friendUid || isOver) return false;
    // As first words " hi " goes out as "hi"; later messages keep their blanks.
    const message = { friendUid, text: isFirst ? text.trim() : text };
    accompanyText(chats.sendText(message), { source: 'conversations', type: 'friend' });
    // Reached without waiting for the sending, so true means handed over and not delivered.
    onSend?.();
    return true;
  };
  return (
    <SendMessageInput
      ref={ref}
      inputText={inputText}
      onChangeInputText={setInputText}
      handleSend={() => send(inputText) && setInputText('')}
      onSendEmoji={offersEmojis ? send : undefined}
      placeholder={t('send_message')}
      selectionColor={colors.YELLOW}
      editable={friendUid !== undefined && !disabled && !isOver}
      style={{ maxHeight: 0.35 * appHeight, opacity: isOver ? 0.4 : 1 }}
    />
  );
}
