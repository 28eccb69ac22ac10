import { useState } from 'react';
import { unsentTexts } from '../../messaging/unsentTexts';
import { useUserId } from '../../session/SignedIn';
import type { MomentItem } from '../feed/historyItems';

/** What is being written about a moment. It begins with what the server refused, which is kept until it was sent. */
export function useReplyText(moment: MomentItem | undefined) {
  const uid = useUserId();
  const [refused] = useState(() => {
    if (!moment?.canonical_uid) return undefined;
    const { canonical_uid, group_id, user } = moment;
    const chat = group_id
      ? ({ kind: 'group', id: group_id } as const)
      : ({ kind: 'friend', id: user } as const);
    return unsentTexts.findRefused(uid, chat, canonical_uid);
  });
  const [text, setText] = useState(refused?.text ?? '');
  return {
    text,
    setText,
    /** Once it was sent. */
    forgetText() {
      if (refused) unsentTexts.remove(uid, refused.clientToken);
      setText('');
    },
  };
}
