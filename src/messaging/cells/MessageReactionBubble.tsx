import { StyleSheet, Text } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import { usePopIn } from '../../ui/usePopIn';
import type { ChatReaction } from '../chats/chatMessage';
import { isRecentReaction } from './recentReactions';

const SPRING = { stiffness: 150, damping: 8, mass: 1 };
const SHRINK = new Keyframe({
  0: { opacity: 1, transform: [{ scale: 1 }] },
  100: { opacity: 0, transform: [{ scale: 0 }] },
}).duration(150);

interface Props {
  reactions: readonly ChatReaction[];
  isSelf: boolean;
}

/** An emoji on the corner of a message that faces the middle of the screen. */
export const MessageReactionBubble = ({ reactions: [reaction], isSelf }: Props) =>
  reaction ? <Badge reaction={reaction} isSelf={isSelf} /> : null;

function Badge({ reaction, isSelf }: { reaction: ChatReaction; isSelf: boolean }) {
  const entrance = usePopIn(isRecentReaction(reaction), SPRING);
  return (
    <Animated.View
      exiting={SHRINK}
      style={[styles.badge, isSelf ? styles.onSent : styles.onReceived, entrance]}
    >
      <Text allowFontScaling={false} style={styles.emoji}>
        {reaction.emoji}
      </Text>
    </Animated.View>
  );
}

const OVERHANG = -15.5;

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -25.5,
    width: 40,
    height: 40,
    borderRadius: 20,
    borderWidth: 4,
    borderColor: colors.BACKGROUND,
    alignItems: 'center',
    justifyContent: 'center',
  },
  onSent: { left: OVERHANG, backgroundColor: colors.DARK_GRAY },
  onReceived: { right: OVERHANG, backgroundColor: colors.WHITE90 },
  emoji: { fontFamily: 'ProximaSoft', fontSize: 16, lineHeight: 18, transform: [{ translateY: 1 }] },
});
