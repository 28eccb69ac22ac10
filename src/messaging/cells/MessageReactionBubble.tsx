import { StyleSheet, Text } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import type { ChatReaction } from '../chats/chatMessage';
import { isRecentReaction } from './recentReactions';

const at = (size: number) => ({ opacity: Math.min(size, 1), transform: [{ scale: size }] });

// Keyframes, because springs don't run in browsers.
const POP_IN = new Keyframe({ 0: at(0), 45: at(1.25), 70: at(0.93), 100: at(1) }).duration(450);
const SHRINK = new Keyframe({ 0: at(1), 100: at(0) }).duration(150);

interface Props {
  reactions: readonly ChatReaction[];
  isSelf: boolean;
}

/** An emoji on the corner of a message that faces the middle of the screen. */
export function MessageReactionBubble({ reactions: [reaction], isSelf }: Props) {
  if (!reaction) return null;
  return (
    <Animated.View
      entering={isRecentReaction(reaction) ? POP_IN : undefined}
      exiting={SHRINK}
      style={[styles.badge, isSelf ? styles.onSent : styles.onReceived]}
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
