import { useEffect, useRef, useState } from 'react';
import { t } from '../../i18n/t';
import { SendMessageInput, type SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { runAfterInteractions } from '../../native/afterInteractions';
import { dismissKeyboard } from '../../native/keyboard';
import { colors } from '../../ui/colors';

interface Props {
  /** Resolves with false when the text has to be written again. */
  onSend: (body: string) => Promise<boolean>;
  /** Nobody has said anything yet. */
  autoFocus: boolean;
  maxHeight: number;
}

/** Texts that could not be sent, until their writers come back to them. */
const drafts = new Map<string, string>();

interface DraftProps extends Props {
  /** Names the user and the post. */
  draftKey: string;
}

export function CommentField({ onSend, autoFocus, maxHeight, draftKey }: DraftProps) {
  const [text, setText] = useState(() => drafts.get(draftKey) ?? '');
  const field = useRef<SendMessageInputHandle>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only as the sheet opens.
  useEffect(() => {
    if (autoFocus) return runAfterInteractions(() => field.current?.handleFocusInput());
  }, []);
  const send = async () => {
    setText('');
    drafts.delete(draftKey);
    dismissKeyboard();
    if (await onSend(text)) return;
    drafts.set(draftKey, text);
    setText((current) => current || text);
  };
  return (
    <SendMessageInput
      ref={field}
      inputText={text}
      onChangeInputText={setText}
      handleSend={send}
      placeholder={t('add_a_comment')}
      selectionColor={colors.YELLOW}
      style={{ maxHeight }}
    />
  );
}
