/*
 * Lays out one row of a chat between two people: a timestamp and the answered moment where the row
 * asks for them, room for reactions, then the bubble. `isSelf` picks the side, and with it how
 * presses are reported: a long press on one's own message passes on the message alone, while one
 * on the friend's first measures the bubble and passes its place too. Both sides receive the full
 * props of the cell and leave the press handlers out of the bubble when the caller gave none.
 */
import { memo, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { isSingleEmoji } from '../../core/emoji';
import { logger } from '../../core/logger';
import { Avatar } from '../../friends/Avatar';
import { t } from '../../i18n/t';
import { measureView } from '../../native/measureView';
import { CellBoundary } from '../../ui/CellBoundary';
import { getSafeLineHeight } from '../../ui/text/textMetrics';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import type { ChatMessage } from '../chats/chatMessage';
import type { ChatRow } from '../chats/listChatRows';
import { AnsweredMoment, type MomentDetails } from './AnsweredMoment';
import { CELL_PADDING } from './cellMetrics';
import { MessageBubble } from './MessageBubble';
import { MessageReactionBubble } from './MessageReactionBubble';
import { ReactionMargin } from './ReactionMargin';
import { Timestamp } from './Timestamp';
import { WaitingMark } from './WaitingMark';

export interface ConversationCellProps extends ChatRow {
  isSelf: boolean;
  /** The other person in the chat. */
  receiverUid: string;
  receiverName?: string;
  /** The server doesn't have it yet. */
  isWaiting?: boolean;
  /** Of the moment that the message answers. */
  moment?: MomentDetails;
  /** With the place of the bubble on the screen when it is the friend's. */
  onLongPress?: (message: ChatMessage, layout?: MeasuredLayout) => void;
  /** Only of the friend's messages. */
  onDoubleTap?: (message: ChatMessage) => void;
}

/** A message between two friends, as `listChatRows` describes it. */
export const ConversationCell = memo(function ConversationCell(props: ConversationCellProps) {
  // One's own message answers a moment of the friend, so `receiverUid` goes along as the owner;
  // the friend's message answers one's own, and no uid is passed.
  const { message, showsTimestamp, showsMoment, beginsTurn, reactionMargin, isSelf, moment } = props;
  // Later styles win: the top margin is 4 within a turn, 14 where a turn begins and 18 below a
  // timestamp, even if a turn begins there too.
  return (
    <CellBoundary name="ConversationCell" content={message}>
      <View style={[styles.cell, beginsTurn && styles.turn, showsTimestamp && styles.run]}>
        {showsTimestamp && <Timestamp timestamp={message.createdAt} />}
        {showsMoment && message.thumbnailUrl && (
          <AnsweredMoment
            thumbnailUrl={message.thumbnailUrl}
            details={moment}
            friendUid={isSelf ? props.receiverUid : undefined}
          />
        )}
        <ReactionMargin height={reactionMargin} />
        {isSelf ? <SentMessage {...props} /> : <ReceivedMessage {...props} />}
      </View>
    </CellBoundary>
  );
});

/**
 * The handler is wrapped only if there is one, since the bubble takes its presence as the sign
 * that it can be focused. There is no double tap on one's own messages.
 */
const SentMessage = ({ message, isWaiting, onLongPress }: ConversationCellProps) => (
  <View style={styles.sent}>
    {isWaiting && <WaitingMark />}
    <MessageBubble
      isSelf
      text={message.body}
      author={t('you')}
      reactions={message.reactions}
      onLongPress={onLongPress && (() => onLongPress(message))}
    >
      <MessageReactionBubble isSelf reactions={message.reactions} />
    </MessageBubble>
  </View>
);

function ReceivedMessage(props: ConversationCellProps) {
  const { message, receiverUid, receiverName, showsMoment, showsProfile, onLongPress, onDoubleTap } = props;
  const bubble = useRef<View>(null);
  const [isTall, setTall] = useState(false);
  // The picture of a moment separates this message from those above, so the face is shown again
  // beneath it.
  const showsFace = showsProfile || showsMoment;

  // 24 is the bubble's padding above and below, so the limit lies between one line and two. With a
  // line height of 22 it is 57: one line makes 46, two make 68. A single emoji is set larger and
  // would pass for tall, so it is left out.
  const noteHeight = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    setTall(!isSingleEmoji(message.body) && layout.height > 24 + 1.5 * getSafeLineHeight(18));

  // The menu needs the bubble's place, so without a ref or with a coordinate that isn't finite, it
  // stays closed and a warning is logged.
  const openMenu = async () => {
    const layout = bubble.current && (await measureView(bubble.current));
    if (layout && Object.values(layout).every(Number.isFinite)) onLongPress?.(message, layout);
    else logger.warn('Failed to measure layout');
  };

  return (
    <View style={[styles.received, isTall && styles.tall]}>
      <View style={styles.face}>{showsFace && <Avatar userUid={receiverUid} />}</View>
      <MessageBubble
        ref={bubble}
        isSelf={false}
        text={message.body}
        author={receiverName}
        reactions={message.reactions}
        // Nobody sees how high the others are.
        onLayout={showsFace ? noteHeight : undefined}
        onLongPress={onLongPress && openMenu}
        onDoubleTap={onDoubleTap && (() => onDoubleTap(message))}
      >
        <MessageReactionBubble isSelf={false} reactions={message.reactions} />
      </MessageBubble>
    </View>
  );
}

/**
 * `face` keeps its 32 by 32 even when empty, so bubbles with and without an avatar line up. Beside
 * a tall bubble the avatar moves from the middle to the bottom.
 */
const styles = StyleSheet.create({
  cell: { paddingHorizontal: CELL_PADDING, marginTop: 4 },
  turn: { marginTop: 14 },
  run: { marginTop: 18 },
  sent: { marginLeft: '20%', flexDirection: 'row', justifyContent: 'flex-end' },
  received: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 7 },
  tall: { alignItems: 'flex-end' },
  face: { width: 32, height: 32, marginRight: 9 },
});
