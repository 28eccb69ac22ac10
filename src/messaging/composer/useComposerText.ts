import { useEffect, useState } from 'react';
import { useAuthState } from '../../session/AuthProvider';
import { type Chat, unsentTexts } from '../unsentTexts';

/** What is being written in a chat. A text that the server refused comes back to its writer once there is room. */
export function useComposerText(kind: Chat['kind'], id: string | undefined) {
  const { authUserId } = useAuthState();
  const [text, setText] = useState('');
  const isEmpty = text === '';
  useEffect(() => {
    if (!isEmpty || !authUserId || !id) return;
    let hasRoom = true;
    const takeBack = () => {
      if (!hasRoom) return;
      // Taking one tells of a change, which must not fetch the next on top of it.
      hasRoom = false;
      const refused = unsentTexts.takeRefused(authUserId, { kind, id });
      if (refused) setText(refused.text);
      else hasRoom = true;
    };
    takeBack();
    return unsentTexts.subscribe(takeBack);
  }, [isEmpty, authUserId, kind, id]);
  return [text, setText] as const;
}
