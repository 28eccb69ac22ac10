/*
 * Lays out a chat: the messages, the composer below them and the scrims over both. The height of
 * the composer is measured here and handed to the list as its inset, and a sent message makes the
 * list jump to the newest through its ref. With a conversation uid the page also follows that
 * conversation, and holds back its notifications while it has the focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { type Ref, useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import { ConversationFooterScrim } from '../../messaging/composer/ConversationFooterScrim';
import { HeaderScrim } from '../../messaging/composer/HeaderScrim';
import type { SendMessageInputHandle } from '../../messaging/composer/SendMessageInput';
import { notificationModule } from '../../native/notificationModule';
import { AfterFirstFrame } from '../../ui/AfterFirstFrame';
import { colors } from '../../ui/colors';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { ChatComposer } from './ChatComposer';
import { ChatMessages, type ChatMessagesHandle } from './ChatMessages';
import { useReadMark } from './useReadMark';

interface Props {
  composer?: Ref<SendMessageInputHandle>;
  /** Missing until the first words have reached the server. What is being written then stays. */
  conversationUid: string | undefined;
  /** Missing while the conversation is still on its way to the phone. */
  friendUid: string | undefined;
  disabled?: boolean;
}

/** What two friends have written to each other, and where they go on. */
export function Chat({ composer, conversationUid = '', friendUid, disabled }: Props) {
  const { followMessages } = useChatsClient();
  // Zero until the first layout. Rounding turns both 63.8 and 64.1 into 64, and setting the same
  // number again does not make the memoized list render anew.
  const [composerHeight, setComposerHeight] = useState(0);
  const messages = useRef<ChatMessagesHandle>(null);

  useEffect(() => {
    // The returned value becomes the cleanup of the effect, so one conversation is let go before
    // the next is followed. Without a uid there is nothing to follow.
    if (conversationUid) return followMessages(conversationUid);
  }, [followMessages, conversationUid]);
  useReadMark(conversationUid);
  useFocusEffect(
    useCallback(() => {
      if (!conversationUid) return;
      notificationModule.suppressConversationNotifications(conversationUid);
      // Runs when the page loses the focus, not only when it goes away. It names no conversation,
      // so it has to come before the next one is suppressed, and the cleanup order sees to that.
      return () => notificationModule.unsuppressConversationNotifications();
    }, [conversationUid]),
  );

  return (
    <View style={styles.screen}>
      <AfterFirstFrame>
        <ChatMessages
          ref={messages}
          conversationUid={conversationUid}
          friendUid={friendUid}
          bottomInset={composerHeight}
        />
      </AfterFirstFrame>
      <HeaderScrim />
      <View onLayout={({ nativeEvent }) => setComposerHeight(Math.round(nativeEvent.layout.height))}>
        <ConversationFooterScrim />
        <ChatComposer
          ref={composer}
          friendUid={friendUid}
          onSend={() => messages.current?.scrollToNewest()}
          disabled={disabled}
          isFirst={!conversationUid}
        />
      </View>
      <KeyboardOffset />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.BACKGROUND } });
