import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  FadeOut,
  useAnimatedStyle,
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
const GO = FadeOut.delay(LANDING_DELAY + 150).duration(300);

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
    shift.value = 0;
    if (flyingKey) {
      shift.value = withDelay(LANDING_DELAY, withTiming(REACTION_EMOJI_SIZE - OVERLAP, MAKE_ROOM));
    }
  }, [flyingKey, shift]);
  const makeRoom = useAnimatedStyle(() => ({ transform: [{ translateX: shift.value }] }));

  const resting = reactions.filter((reaction) => getReactionKey(reaction) !== flyingKey).toReversed();
  const shown = resting.slice(0, flyingKey ? MOST_SHOWN - 1 : MOST_SHOWN);
  return (
    <Animated.View style={[styles.row, makeRoom]}>
      {shown.map((reaction, index) => (
        <Animated.View
          key={getReactionKey(reaction)}
          exiting={GO}
          style={{ zIndex: MOST_SHOWN - index, marginLeft: index === 0 ? 0 : -OVERLAP }}
        >
          <ReactionEmoji emoji={reaction.reaction} size={REACTION_EMOJI_SIZE} rotation={reaction.rotation} />
        </Animated.View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
