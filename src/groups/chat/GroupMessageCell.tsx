/*
 * Lays out one row of a group's chat: an optional time, then either a system message or a spoken
 * one with the sender's face and name, a bubble and its reactions. The outer cell settles the
 * spacing and whether the row rises on arrival; the inner one chooses between a moment, a text,
 * and a text that answers a moment. The measured width of the bubble flows back into state, from
 * where it places the reactions and limits the name. Presses leave through the callbacks in the
 * props, the long press and the moment's tap with a freshly measured layout.
 */
import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MessageBubble } from '../../messaging/cells/MessageBubble';
import { ReactionMargin } from '../../messaging/cells/ReactionMargin';
import { Timestamp } from '../../messaging/cells/Timestamp';
import { WaitingMark } from '../../messaging/cells/WaitingMark';
import type { GroupMessage } from '../../messaging/groups/group';
import { getMemberName } from '../../messaging/groups/members/getMemberName';
import { getBodyMoment, getBodyText } from '../../messaging/groups/messageBody';
import type { User } from '../../people/users';
import { useAuthState } from '../../session/AuthProvider';
import { AvatarV2InnerCircle } from '../../ui/avatars/AvatarV2InnerCircle';
import { CellBoundary } from '../../ui/CellBoundary';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';
import { useDimensions } from '../../ui/useDimensions';
import type { MeasuredLayout } from '../../ui/useViewLayout';
import { AnsweredMomentThumbnail } from './AnsweredMomentThumbnail';
import { getReactionRowWidth, OFFSET_H } from './badgeGeometry';
import { GroupReactionBadges } from './GroupReactionBadges';
import { getDisplayName } from './getDisplayName';
import type { GroupRow } from './listGroupRows';
import { MomentBubble } from './MomentBubble';
import { MovingAside } from './MovingAside';
import type { PressedMoment } from './pressedMoment';
import { Rising } from './Rising';
import { SystemMessage } from './SystemMessage';
import { withLayout } from './withLayout';

/** Older messages stand where they are; newer ones come up from below. */
const NEW_MESSAGE_THRESHOLD_MS = 5000;

export interface GroupMessageCellProps extends GroupRow {
  /** Everybody whom the messages name. */
  users: ReadonlyMap<string, User>;
  /** The user can still react and write. */
  isMember: boolean;
  /** Its moment is shown large, in another place. */
  isMomentHidden: boolean;
  /**
   * The callbacks are given the message, so one function can serve all rows; a new function at
   * each render would defeat the `memo` below.
   */
  onLongPress: (message: GroupMessage, layout: MeasuredLayout) => void;
  onDoubleTap: (message: GroupMessage) => void;
  onReactionBadgePress: (message: GroupMessage) => void;
  onMomentPress: (moment: PressedMoment) => void;
}

/** A message in a group's chat, as `listGroupRows` describes it. */
export const GroupMessageCell = memo(function GroupMessageCell(props: GroupMessageCellProps) {
  const { message, kind, showsTimestamp, beginsBlock, answeredMoment, followsMoment } = props;
  // Decided once on mounting: a message sent 3 seconds ago rises, one sent 10 seconds ago doesn't.
  // Were it worked out at each render, `Row` could change its type after five seconds, and React
  // would mount the whole message anew.
  const [isNew] = useState(() => Date.now() - message.sentAt < NEW_MESSAGE_THRESHOLD_MS);
  // The gap of 13 for these rows wins over the 6 that a moment gets after another moment.
  const isApart = beginsBlock || showsTimestamp || answeredMoment !== null;
  const Row = isNew ? Rising : View;
  return (
    <CellBoundary name="GroupMessageCell" content={message}>
      <View style={isApart ? styles.apart : followsMoment && kind === 'moment' && styles.afterMoment}>
        {showsTimestamp && <Timestamp timestamp={message.sentAt} />}
        {kind === 'system' ? (
          <SystemMessage message={message} users={props.users} />
        ) : (
          <Row>
            <ReactionMargin height={message.reactions.length > 0 && !answeredMoment ? 24 : 0} />
            <SpokenMessage {...props} />
          </Row>
        )}
      </View>
    </CellBoundary>
  );
});

function SpokenMessage(props: GroupMessageCellProps) {
  const { message, kind, endsBlock, users, isMember } = props;
  const { authUserId } = useAuthState();
  const { appWidth } = useDimensions();
  // Zero until the first layout, which `getNameWidth` takes as not yet known. Whichever bubble is
  // shown writes it: the text through `onLayout`, the moment through `onWidth`.
  const [bubbleWidth, setBubbleWidth] = useState(0);
  // Shared by the two kinds of bubble, of which only one is mounted, so that the menu measures
  // whichever is there.
  const bubble = useRef<View>(null);
  const isSelf = message.senderId === authUserId;
  const sender = users.get(message.senderId);
  // Takes the uid as well, since `users` may have no entry for the person.
  const nameOf = (uid: string) => getMemberName(users.get(uid), uid, authUserId);

  // Of one's own messages there are only the words to copy and the reactions to see.
  const hasMenu = isMember && (!isSelf || getBodyText(message.body) !== '' || message.reactions.length > 0);
  // Measured at the press and not before, as the row may have scrolled since it was laid out.
  const openMenu = () => withLayout(bubble, (layout) => props.onLongPress(message, layout));
  // Handlers are left undefined where a gesture has nothing to do: who isn't a member gets
  // neither, and one's own messages take no double tap. A moment's `onTap` isn't among them, so it
  // doesn't depend on membership.
  const presses = {
    doubleTapMillis: 200,
    onLongPress: hasMenu ? openMenu : undefined,
    onDoubleTap: isMember && !isSelf ? () => props.onDoubleTap(message) : undefined,
  };
  const badges = (
    <GroupReactionBadges
      reactions={message.reactions}
      isSelf={isSelf}
      bubbleWidth={bubbleWidth}
      onPress={() => props.onReactionBadgePress(message)}
    />
  );
  const moment = getBodyMoment(message.body);
  // Kept apart from the tree below because it stands there either bare or inside `MovingAside`,
  // which is told when the answered moment is shown large.
  const text = (
    <MessageBubble
      ref={bubble}
      isSelf={isSelf}
      inGroup
      text={getBodyText(message.body)}
      author={nameOf(message.senderId)}
      reactions={message.reactions}
      style={{ maxWidth: 0.8 * appWidth }}
      onLayout={({ nativeEvent }) => setBubbleWidth(nativeEvent.layout.width)}
      {...presses}
    >
      {badges}
    </MessageBubble>
  );
  // The face's column stays 38 points wide (32 and a margin of 6) even without a picture, so the
  // bubbles of a block keep one left edge while only its last message shows the face.
  return (
    <View style={[styles.row, isSelf && styles.own]}>
      {isSelf ? (
        message.status === 'pending' && <WaitingMark />
      ) : (
        <View style={styles.face}>
          {endsBlock && (
            <AvatarV2InnerCircle
              contactOrUser={sender}
              innerCircleExactSize={FACE_SIZE}
              placeholderBgColor={colors.DARK_GRAY}
            />
          )}
        </View>
      )}
      <View style={[styles.column, isSelf && styles.ownColumn]}>
        {!isSelf && props.beginsBlock && (
          <SenderName
            first={nameOf(message.senderId)}
            last={sender?.last_name}
            maxWidth={getNameWidth(message, bubbleWidth)}
          />
        )}
        {kind === 'moment' && moment ? (
          <MomentBubble
            ref={bubble}
            moment={moment}
            name={nameOf(message.senderId)}
            hidden={props.isMomentHidden}
            onWidth={setBubbleWidth}
            {...presses}
            onTap={() =>
              withLayout(bubble, (layout) => props.onMomentPress({ message, moment, layout, place: bubble }))
            }
          >
            {badges}
          </MomentBubble>
        ) : (
          <>
            {props.answeredMoment && (
              <AnsweredMomentThumbnail
                message={message}
                moment={props.answeredMoment}
                name={nameOf(props.answeredMoment.user)}
                isSelf={isSelf}
                hidden={props.isMomentHidden}
                onPress={props.onMomentPress}
              />
            )}
            {props.answeredMoment ? (
              <MovingAside isAside={props.isMomentHidden} isSelf={isSelf}>
                {text}
              </MovingAside>
            ) : (
              text
            )}
          </>
        )}
      </View>
    </View>
  );
}

/** A name stops short of the reactions that reach over its end. */
const getNameWidth = ({ reactions }: GroupMessage, bubbleWidth: number) =>
  reactions.length === 0 || bubbleWidth === 0
    ? Number.POSITIVE_INFINITY
    : bubbleWidth + OFFSET_H - getReactionRowWidth(reactions.length, bubbleWidth) - 8;

/**
 * `maxWidth` is infinite without reactions or before the bubble is measured, and then stays out of
 * the style. Otherwise, with a bubble of 200 and a reaction row of 60, it is 200 + OFFSET_H - 60 -
 * 8, so 132 + OFFSET_H.
 */
function SenderName({ first, last, maxWidth }: { first: string; last?: string; maxWidth: number }) {
  const name = getDisplayName(first, last, maxWidth);
  if (!name) return null;
  return (
    <BrivetText
      variant="caption2"
      weight={600}
      color="WHITE40"
      numberOfLines={1}
      style={[styles.name, Number.isFinite(maxWidth) && { maxWidth }]}
    >
      {name}
    </BrivetText>
  );
}

const FACE_SIZE = 32;

const styles = StyleSheet.create({
  apart: { marginTop: 13 },
  afterMoment: { marginTop: 6 },
  row: { flexDirection: 'row', alignItems: 'flex-end', marginBottom: 2, paddingHorizontal: 12 },
  own: { justifyContent: 'flex-end' },
  face: { width: FACE_SIZE, height: FACE_SIZE, marginRight: 6 },
  column: { flexShrink: 1, alignItems: 'flex-start' },
  ownColumn: { alignItems: 'flex-end' },
  name: { marginLeft: 8, marginBottom: 2 },
});
