import { randomUUID } from 'expo-crypto';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useRef } from 'react';
import { useAuthState } from '../../session/AuthProvider';
import { createTextSender } from '../createTextSender';
import { sendChatMessageV2 } from './sendChatMessageV2';

interface NewText {
  friendUid: string;
  text: string;
  /** The moment that it answers. */
  momentUid?: string;
}

const FriendTextsContext = createContext(async (_: NewText): Promise<void> => {
  throw new Error('Texts are sent below a FriendTextsProvider.');
});

/** Sends what the user writes to friends, wherever they write it, and what the last run left behind. */
export function FriendTextsProvider({ children }: { children: ReactNode }) {
  const { authUserId } = useAuthState();
  const sender = useRef<ReturnType<typeof createTextSender>>(null);

  useEffect(() => {
    if (!authUserId) return;
    const session = new AbortController();
    sender.current = createTextSender({
      uid: authUserId,
      kind: 'friend',
      signal: session.signal,
      deliver: ({ chat, text, momentUid, clientToken }) =>
        sendChatMessageV2({
          msg: text,
          receiver_uid: chat.id,
          moment_uid: momentUid ?? null,
          client_token: clientToken,
        }),
    });
    sender.current.resume();
    return () => session.abort();
  }, [authUserId]);

  const send = useCallback(async ({ friendUid, text, momentUid }: NewText) => {
    const clientToken = randomUUID();
    const chat = { kind: 'friend', id: friendUid } as const;
    await sender.current?.send({ clientToken, chat, text, momentUid, writtenAt: Date.now() });
  }, []);
  return <FriendTextsContext.Provider value={send}>{children}</FriendTextsContext.Provider>;
}

/** Resolves when the server has the text; rejects when it refused it, and `unsentTexts.takeRefused` gives it back. */
export const useSendTextToFriend = () => useContext(FriendTextsContext);
