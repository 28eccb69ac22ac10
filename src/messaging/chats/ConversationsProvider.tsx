import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { useUserId } from '../../session/SignedIn';
import { type ChatsClient, type ChatsState, createChatsClient } from './createChatsClient';

const ChatsContext = createContext<ChatsClient | null>(null);

/** The signed-in user's chats with friends. */
export function ConversationsProvider({ children }: { children: ReactNode }) {
  const uid = useUserId();
  const [life] = useState(() => new AbortController());
  const [client] = useState(() => createChatsClient(uid, life.signal));
  useEffect(() => {
    client.start();
    return () => life.abort();
  }, [client, life]);
  return <ChatsContext.Provider value={client}>{children}</ChatsContext.Provider>;
}

/** For what is done in chats: `useChatsClient().sendText({ friendUid, text })`. Nothing draws again for it. */
export function useChatsClient(): ChatsClient {
  const client = useContext(ChatsContext);
  if (!client) throw new Error('useChatsClient must be used within a ConversationsProvider');
  return client;
}

/** `useConversations(({ conversations }) => conversations[uid])` draws again only when that changes. */
export function useConversations<Selected>(select: (state: ChatsState) => Selected): Selected {
  const { subscribe, getState } = useChatsClient();
  const getSelected = () => select(getState());
  return useSyncExternalStore(subscribe, getSelected, getSelected);
}
