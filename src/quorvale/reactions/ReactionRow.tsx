/*
 * Lays out the latest reactions in an overlapping row and opens a gap at its start for one that is
 * flying in. While `flyingKey` is set, that reaction is left out here, the row slides aside once
 * the flight nears its end, and the sixth emoji fades. When the key goes, the reaction takes the
 * first place itself and the slide is reset.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import type { QuorvaleReaction } from '../contract';
import { getReactionKey } from '../store/quorvaleState';
import { ReactionEmoji } from './ReactionEmoji';
import { LANDING_DELAY, OVERLAP, REACTION_EMOJI_SIZE } from './reactionMetrics';

const MOST_SHOWN = 6;
const MAKE_ROOM = { duration: 500 };
const GO = { duration: 300 };

interface Props {
  /** Oldest first. */
  reactions: readonly QuorvaleReaction[];
  /** The one that flies in, and then lies over the row's first place. */
  flyingKey: string | undefined;
}

/** The newest reactions side by side, the last one first. */
export function ReactionRow({ reactions, flyingKey }: Props) {
  const shift = useSharedValue(0);
  useEffect(() => {
    // Without a flight the new emoji is part of the row and pushes the others along by layout, so
    // the shift has to go or they would stand one place too far.
    shift.value = 0;
    if (flyingKey) {
      // 60 - 24 = 36 is exactly the step from one emoji to the next, so the row ends up where it
      // will be with one more in front. It moves from 800 to 1300 ms.
      shift.value = withDelay(LANDING_DELAY, withTiming(REACTION_EMOJI_SIZE - OVERLAP, MAKE_ROOM));
    }
  }, [flyingKey, shift]);
  const makeRoom = useAnimatedStyle(() => ({ transform: [{ translateX: shift.value }] }));

  // The flying one is taken out before the cut to six, so it doesn't use up a place.
  const resting = reactions.filter((reaction) => getReactionKey(reaction) !== flyingKey).toReversed();
  return (
    <Animated.View style={[styles.row, makeRoom]}>
      {resting.slice(0, MOST_SHOWN).map((reaction, index) => (
        <RestingEmoji
          key={getReactionKey(reaction)}
          reaction={reaction}
          index={index}
          isLeaving={flyingKey !== undefined && index === MOST_SHOWN - 1}
        />
      ))}
    </Animated.View>
  );
}

interface RestingEmojiProps {
  reaction: QuorvaleReaction;
  index: number;
  /** Gives its place to the one that flies in. */
  isLeaving: boolean;
}

function RestingEmoji({ reaction: { reaction, rotation }, index, isLeaving }: RestingEmojiProps) {
  // Fades and shrinks from 950 to 1250 ms, while the row is still moving. With fewer than six
  // resting emojis nobody has to leave.
  const presence = useDerivedValue(
    () => (isLeaving ? withDelay(LANDING_DELAY + 150, withTiming(0, GO)) : 1),
    [isLeaving],
  );
  const look = useAnimatedStyle(() => ({
    opacity: presence.value,
    transform: [{ scale: presence.value }],
  }));
  // Earlier places lie on top: the first has zIndex 6, the sixth 1. Each but the first slides 24
  // under its neighbour.
  return (
    <Animated.View style={[{ zIndex: MOST_SHOWN - index, marginLeft: index === 0 ? 0 : -OVERLAP }, look]}>
      <ReactionEmoji emoji={reaction} size={REACTION_EMOJI_SIZE} rotation={rotation} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
