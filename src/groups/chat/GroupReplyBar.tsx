import type { Ref } from 'react';
import { t } from '../../i18n/t';
import { SendMessageInput, type SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { useComposerText } from '../../messaging/composer/useComposerText';
import { colors } from '../../ui/colors';

interface Props {
  ref: Ref<SendMessageInputHandle>;
  /**
   * Missing in the chat of a group that is still being made. If that fails the page goes, and its first text belongs in
   * the next draft.
   */
  groupId: string | undefined;
  onSend: (text: string) => void;
  disabled: boolean;
}

/** Where the next message to a group is written. */
export function GroupReplyBar({ ref, groupId, onSend, disabled }: Props) {
  const [text, setText] = useComposerText('group', groupId);
  const send = () => {
    if (disabled) return;
    setText('');
    onSend(text.trim());
  };
  return (
    <SendMessageInput
      ref={ref}
      inputText={text}
      onChangeInputText={setText}
      handleSend={send}
      onSendEmoji={onSend}
      placeholder={t('send_message')}
      selectionColor={colors.YELLOW}
      editable={!disabled}
      style={{ maxHeight: 160, opacity: disabled ? 0.4 : 1 }}
    />
  );
}
