import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { useIsLookedAt } from '../../navigation/useIsLookedAt';
import { useUserId } from '../../session/SignedIn';
import { type Chat, unsentTexts } from '../unsentTexts';
import { halfWrittenTexts } from './halfWrittenTexts';

/**
 * What is being written in a chat, on whichever page. A text that the server refused comes back to its writer once
 * there is room.
 */
export function useComposerText(kind: Chat['kind'], id = '') {
  const uid = useUserId();
  const chat = useMemo(() => ({ kind, id }), [kind, id]);
  const text = useSyncExternalStore(halfWrittenTexts.subscribe, () => halfWrittenTexts.get(uid, chat));
  const isEmpty = text === '';
  // A page beneath others may go without being seen again, as may the app in the background, and the text with it.
  const hasReader = useIsLookedAt();
  useEffect(() => {
    if (!isEmpty || !hasReader) return;
    let hasRoom = true;
    const takeBack = () => {
      if (!hasRoom) return;
      // Taking one tells of a change, which must not fetch the next on top of it.
      hasRoom = false;
      const refused = unsentTexts.takeRefused(uid, chat);
      if (refused) halfWrittenTexts.set(uid, chat, refused.text);
      else hasRoom = true;
    };
    takeBack();
    return unsentTexts.subscribe(takeBack);
  }, [isEmpty, hasReader, uid, chat]);
  return [text, (text: string) => halfWrittenTexts.set(uid, chat, text)] as const;
}
