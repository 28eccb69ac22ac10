import { useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect, useRef, useState } from 'react';
import useContactInfo from '../../friends/useContactInfo';
import { useConversations } from '../../messaging/chats/ConversationsProvider';
import { findConversationWith } from '../../messaging/chats/conversation';
import type { SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { closePage } from '../../navigation/closePage';
import type { ConversationStackParamList } from '../../navigation/routes';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { Chat } from './Chat';
import { useChatRows } from './useChatRows';

/** The text then waits for the network by itself, and its writer may go on. */
const PATIENCE_MS = 10_000;

/** Begins with the first words to a friend, and goes on as their chat once the server has made it. */
export function DraftConversation({
  route,
  navigation,
}: StackScreenProps<ConversationStackParamList, 'DraftConversation'>) {
  const { userUid } = route.params;
  const isFriend = useContactInfo(userUid).friend !== undefined;
  const rows = useChatRows('', userUid);
  const conversationUid = useConversations(
    ({ conversations }) => findConversationWith(conversations, userUid)?.uid,
  );
  const composer = useRef<SendMessageInputHandle>(null);

  useEffect(() => {
    if (!isFriend && !conversationUid) closePage(navigation, route.key);
  }, [isFriend, conversationUid, navigation, route.key]);
  // Once the page has come to rest: the keyboard would make it stumble.
  useEffect(
    () =>
      navigation.addListener('transitionEnd', ({ data }) => {
        if (!data.closing) composer.current?.handleFocusInput();
      }),
    [navigation],
  );

  const isAwaited = useIsAwaited(rows.at(-1)?.message.createdAt);
  const isSending = isAwaited && !conversationUid;
  useEffect(() => {
    navigation.setParams({ sending: isSending });
    navigation.setOptions({ gestureEnabled: !isSending });
  }, [isSending, navigation]);
  const isFocused = useIsFocused();
  useBackButtonListener(
    useCallback(() => true, []),
    !isSending || !isFocused,
  );

  return (
    <Chat composer={composer} conversationUid={conversationUid} friendUid={userUid} disabled={isSending} />
  );
}

function isPatient(since: number | undefined) {
  if (since === undefined) return false;
  const age = Date.now() - since;
  // A clock that was ahead when it was written makes the age negative.
  return age >= 0 && age < PATIENCE_MS;
}

/** Whether what began at that time is still worth waiting for: not for ever. */
function useIsAwaited(since: number | undefined) {
  const [isAwaited, setAwaited] = useState(() => isPatient(since));
  useEffect(() => {
    setAwaited(isPatient(since));
    if (since === undefined) return;
    const timer = setTimeout(() => setAwaited(false), since + PATIENCE_MS - Date.now());
    return () => clearTimeout(timer);
  }, [since]);
  return isAwaited;
}
