/*
 * Joins the message input to the draft kept for a post. Typing goes into the draft; sending takes
 * the text out of it, hands it to onSend and puts it back if that resolves with false.
 */
import { useEffect, useRef } from 'react';
import { t } from '../../i18n/t';
import { SendMessageInput, type SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { runAfterInteractions } from '../../native/afterInteractions';
import { dismissKeyboard } from '../../native/keyboard';
import { colors } from '../../ui/colors';
import type { QuorvaleComment } from '../contract';
import { useCommentDraft } from './useCommentDraft';

interface Props {
  postUid: string;
  comments: readonly QuorvaleComment[];
  /** Resolves with false when the text has to be written again. */
  onSend: (body: string, mayBeThere: boolean) => Promise<boolean>;
  /** Nobody has said anything yet. */
  autoFocus: boolean;
  maxHeight: number;
}

export function CommentField({ postUid, comments, onSend, autoFocus, maxHeight }: Props) {
  const { text, setText, takeText, restoreText } = useCommentDraft(postUid, comments);
  const field = useRef<SendMessageInputHandle>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only as the sheet opens.
  useEffect(() => {
    // The focus waits until running interactions are over. What runAfterInteractions returns
    // becomes the effect's cleanup, and the field may be gone by then, hence the optional call.
    if (autoFocus) return runAfterInteractions(() => field.current?.handleFocusInput());
  }, []);
  const send = async () => {
    dismissKeyboard();
    // What is sent is the text takeText hands out, not the one of this render. wasTried goes along
    // as mayBeThere, so that a text tried before isn't simply taken for a new one.
    const { text, wasTried } = takeText();
    if (!(await onSend(text, wasTried))) restoreText();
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
