import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import type { StackScreenProps } from '@react-navigation/stack';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import { ConversationFooterScrim } from '../../messaging/composer/ConversationFooterScrim';
import { HeaderScrim } from '../../messaging/composer/HeaderScrim';
import { notificationModule } from '../../native/notificationModule';
import type { ConversationStackParamList } from '../../navigation/routes';
import { AfterFirstFrame } from '../../ui/AfterFirstFrame';
import { colors } from '../../ui/colors';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { ChatComposer } from './ChatComposer';
import { ChatMessages, type ChatMessagesHandle } from './ChatMessages';
import { useFriendUid } from './useFriendUid';
import { useIsGone } from './useIsGone';
import { useReadMark } from './useReadMark';

/** The chat of two friends. */
export function Conversation({
  route,
  navigation,
}: StackScreenProps<ConversationStackParamList, 'Conversation'>) {
  const { uid } = route.params;
  const { followMessages } = useChatsClient();
  const friendUid = useFriendUid(uid);
  const [composerHeight, setComposerHeight] = useState(0);
  const messages = useRef<ChatMessagesHandle>(null);

  useEffect(() => followMessages(uid), [followMessages, uid]);
  useReadMark(uid);
  const isGone = useIsGone(uid);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isGone && isFocused) navigation.popTo('ConversationList');
  }, [isGone, isFocused, navigation]);
  useFocusEffect(
    useCallback(() => {
      notificationModule.suppressConversationNotifications(uid);
      return () => notificationModule.unsuppressConversationNotifications();
    }, [uid]),
  );

  return (
    <View style={styles.screen}>
      <AfterFirstFrame>
        <ChatMessages ref={messages} conversationUid={uid} bottomInset={composerHeight} />
      </AfterFirstFrame>
      <HeaderScrim />
      <View onLayout={({ nativeEvent }) => setComposerHeight(Math.round(nativeEvent.layout.height))}>
        <ConversationFooterScrim />
        <ChatComposer friendUid={friendUid} onSend={() => messages.current?.scrollToNewest()} />
      </View>
      <KeyboardOffset />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND } });
