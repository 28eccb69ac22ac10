import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import useContactInfo from '../../friends/useContactInfo';
import { ConversationCell } from '../../messaging/cells/ConversationCell';
import { useConversations } from '../../messaging/chats/ConversationsProvider';
import { findConversationWith } from '../../messaging/chats/conversation';
import { HeaderScrim } from '../../messaging/composer/HeaderScrim';
import type { SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import type { ConversationStackParamList } from '../../navigation/routes';
import { colors } from '../../ui/colors';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { useBackButtonListener } from '../../ui/useBackButtonListener';
import { HEADER_HEIGHT } from '../../ui/useDimensions';
import { ChatComposer } from './ChatComposer';
import { useChatRows } from './useChatRows';

/** The text then waits for the network by itself, and its writer may go on. */
const PATIENCE_MS = 10_000;

/** The first words to a friend. The chat takes over as soon as the server has made it. */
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
    if (!isFriend) navigation.goBack();
  }, [isFriend, navigation]);
  useEffect(() => {
    if (conversationUid) {
      navigation.replace('Conversation', { uid: conversationUid, skipOpenAnimation: true });
    }
  }, [conversationUid, navigation]);
  // Once the page has come to rest: the keyboard would make it stumble.
  useEffect(
    () =>
      navigation.addListener('transitionEnd', ({ data }) => {
        if (!data.closing) composer.current?.handleFocusInput();
      }),
    [navigation],
  );

  const isSending = useIsAwaited(rows.at(-1)?.message.createdAt);
  useEffect(() => {
    navigation.setParams({ sending: isSending });
    navigation.setOptions({ gestureEnabled: !isSending });
  }, [isSending, navigation]);
  useBackButtonListener(
    useCallback(() => true, []),
    !isSending,
  );

  return (
    <View style={styles.screen}>
      <FlatList
        inverted
        data={rows}
        keyExtractor={({ key }) => key}
        renderItem={({ item: { key, ...row } }) => <ConversationCell {...row} receiverUid={userUid} />}
        keyboardShouldPersistTaps="handled"
        overScrollMode="never"
        contentContainerStyle={styles.messages}
      />
      <HeaderScrim />
      <ChatComposer ref={composer} friendUid={userUid} disabled={isSending} isFirst />
      <KeyboardOffset />
    </View>
  );
}

const isPatient = (since: number | undefined) => since !== undefined && Date.now() - since < PATIENCE_MS;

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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND },
  messages: { paddingBottom: HEADER_HEIGHT + 16 },
});
