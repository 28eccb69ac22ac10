import { useEffect, useState } from 'react';
import { keepTrying } from '../../core/keepTrying';
import { useChatsClient, useConversations } from '../../messaging/chats/ConversationsProvider';

/**
 * Whether there is no such chat: its other side has deleted their account, or a notification was meant for somebody
 * who used this phone before. Only the server can say so: the list that the phone follows is empty at a start, and
 * late after a pause.
 */
export function useIsGone(conversationUid: string): boolean {
  const { isListed: ask } = useChatsClient();
  const isListed = useConversations(({ conversations }) => conversationUid in conversations);
  const [goneUid, setGoneUid] = useState<string>();
  useEffect(() => {
    if (isListed) return;
    const visit = new AbortController();
    keepTrying(() => ask(conversationUid), visit.signal).then((isThere) => {
      if (isThere === false) setGoneUid(conversationUid);
    });
    return () => visit.abort();
  }, [ask, conversationUid, isListed]);
  return !isListed && goneUid === conversationUid;
}
