/*
 * Draws the rows of `useChatRows` in an inverted list and fetches older messages when the reader
 * nears its end. Inverted means that offset 0 is the bottom edge with the newest row, and that the
 * end of the list is the oldest one. Long presses and double taps on a cell go to the
 * `MessageMenu` beside the list, and the parent scrolls through the ref handle.
 */
import { memo, type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, FlatList } from 'react-native';
import useContactInfo from '../../friends/useContactInfo';
import { ConversationCell, type ConversationCellProps } from '../../messaging/cells/ConversationCell';
import { useChatsClient } from '../../messaging/chats/ConversationsProvider';
import { colors } from '../../ui/colors';
import { HEADER_HEIGHT } from '../../ui/useDimensions';
import { MessageMenu, type MessageMenuHandle } from './MessageMenu';
import { type Row, useChatRows } from './useChatRows';
import { useMomentDetails } from './useMomentDetails';

export interface ChatMessagesHandle {
  scrollToNewest: () => void;
}

interface Props {
  ref: Ref<ChatMessagesHandle>;
  /** Empty before there is one. */
  conversationUid: string;
  friendUid: string | undefined;
  /** Covered by what floats over the newest messages. */
  bottomInset: number;
}

/** All that was said in a chat, from the bottom up. */
export const ChatMessages = memo(function ChatMessages({
  ref,
  conversationUid,
  friendUid,
  bottomInset,
}: Props) {
  const chats = useChatsClient();
  const friendName = useContactInfo(friendUid).person?.first_name;
  const rows = useChatRows(conversationUid, friendUid);
  const [isLoadingOlder, setLoadingOlder] = useState(false);

  const list = useRef<FlatList<Row>>(null);
  useImperativeHandle(ref, () => ({
    scrollToNewest: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  }));

  const menu = useRef<MessageMenuHandle>(null);
  // The ref is read at the moment of the press, so this callback and the next keep one identity,
  // although the menu renews its handle as it renders.
  const openMenu = useCallback<MessageMenuHandle['open']>((...pressed) => menu.current?.open(...pressed), []);
  const toggleHeart = useCallback<MessageMenuHandle['toggleHeart']>(
    (message) => menu.current?.toggleHeart(message),
    [],
  );

  const loadOlder = async () => {
    // Goes on only at an explicit false. A conversation without a history yet gives undefined and
    // is left alone, just like one whose oldest message is here. The state is asked directly, so
    // the answer is that of this moment and not of the last render.
    if (chats.getState().histories[conversationUid]?.reachedOldest !== false) return;
    setLoadingOlder(true);
    await chats.loadOlderMessages(conversationUid);
    setLoadingOlder(false);
  };

  // With an inset of 64 the list gets a bottom margin of -64, so it reaches under the composer,
  // and 64 + 12 = 76 of padding to keep the newest row clear of it. As the list is upside down,
  // `paddingTop` lies at the bottom of the screen and `paddingBottom` under the header.
  return (
    <>
      <FlatList
        ref={list}
        inverted
        data={rows}
        keyExtractor={({ key }) => key}
        renderItem={({ item: { key, ...row } }) => (
          <Cell
            {...row}
            receiverUid={friendUid ?? ''}
            receiverName={friendName}
            onLongPress={openMenu}
            onDoubleTap={toggleHeart}
          />
        )}
        // As many as fill a screen: the others must not keep the page from opening.
        initialNumToRender={16}
        onEndReached={loadOlder}
        // Who reads further up stays there when something new arrives.
        maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 20 }}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        overScrollMode="never"
        ListFooterComponent={isLoadingOlder ? Spinner : null}
        style={{ marginBottom: -bottomInset }}
        contentContainerStyle={{ paddingTop: bottomInset + 12, paddingBottom: HEADER_HEIGHT + 16 }}
      />
      <MessageMenu ref={menu} conversationUid={conversationUid} />
    </>
  );
});

/**
 * Two components, because a hook must not be called conditionally: this way only rows that show a
 * moment look up its details.
 */
const Cell = (props: ConversationCellProps) =>
  props.showsMoment ? <AnsweringCell {...props} /> : <ConversationCell {...props} />;

const AnsweringCell = (props: ConversationCellProps) => (
  <ConversationCell {...props} moment={useMomentDetails(props.message.replyMoment)} />
);

/**
 * An element made once and shared, not a component.
 */
const Spinner = <ActivityIndicator size="large" color={colors.WHITE50} style={{ paddingVertical: 16 }} />;
