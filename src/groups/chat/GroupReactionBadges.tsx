/*
 * Lays a row of overlapping emoji badges over a message's upper edge, with a smaller disc peeking
 * out when there are more reactions than fit. The bubble's measured width decides how many are
 * shown, newest first, and each is placed by its distance from the outer edge. Nothing is drawn
 * until that width is known, and the first drawing animates only recent reactions; later arrivals
 * pop in.
 */
import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, Text, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, Keyframe, LinearTransition } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { isRecentReaction } from '../../messaging/cells/recentReactions';
import type { GroupReaction } from '../../messaging/groups/group';
import { useAuthState } from '../../session/AuthProvider';
import { colors } from '../../ui/colors';
import { usePopIn } from '../../ui/usePopIn';
import {
  BADGE_STEP,
  BADGE_TOTAL,
  BORDER_WIDTH,
  computeMaxFit,
  getRowWidth,
  OFFSET_H,
  OVERFLOW_TOTAL,
  PEEK_HIDDEN,
} from './badgeGeometry';

const POP = { duration: 320, dampingRatio: 0.55 };
const SHRINK = new Keyframe({
  0: { opacity: 1, transform: [{ scale: 1 }] },
  100: { opacity: 0, transform: [{ scale: 0.3 }] },
}).duration(200);
/**
 * Shared by the badges and the overflow disc, so they slide together when a reaction comes or
 * goes.
 */
const glide = LinearTransition.duration(250);

interface Props {
  reactions: readonly GroupReaction[];
  /** Own messages stand on the right, and their reactions reach out to the left. */
  isSelf: boolean;
  /** 0 until the message is laid out. */
  bubbleWidth: number;
  onPress?: () => void;
}

/**
 * A pending reaction counts as newer than any that has a time. Two pending ones subtract to NaN,
 * which sort takes as equal, so they keep their order.
 */
const getTime = ({ createdAt, isPending }: GroupReaction) =>
  isPending ? Number.POSITIVE_INFINITY : createdAt;

/** The newest reactions, on the upper edge of their message. */
export function GroupReactionBadges({ reactions, isSelf, bubbleWidth, onPress }: Props) {
  const { authUserId } = useAuthState();
  const isShown = useRef(false);
  // Runs after the render, so the first one with a width still reads false and its older badges
  // stand still. From the next render on it reads true. This has to stay above the early return,
  // as hooks must run in the same order each time.
  useEffect(() => {
    isShown.current = bubbleWidth > 0;
  }, [bubbleWidth]);
  if (bubbleWidth <= 0) return null;

  const count = reactions.length;
  // With 5 reactions on a bubble 94.5 wide, three badges and the disc take 114; less the border of
  // 4 that is 110, just what 94.5 + 15.5 allows, so fit is 3.
  const fit = computeMaxFit(bubbleWidth, count);
  // Copied first, as sort works in place and the reactions belong to the caller. Below, the list
  // is turned round so that the newest is drawn last and on top: with three badges the offsets are
  // 64, 32 and 0, the zIndex 1, 2 and 3.
  const newest = [...reactions].sort((a, b) => getTime(b) - getTime(a)).slice(0, fit);
  const side = isSelf ? 'left' : 'right';
  return (
    <Pressable
      disabled={!onPress || count === 0}
      aria-hidden={count === 0}
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={`${t('reactions')}: ${newest.map(({ emoji }) => emoji).join(' ')}`}
      pointerEvents={count > 0 ? 'auto' : 'none'}
      style={({ pressed }) => [
        styles.row,
        { width: Math.max(0, getRowWidth(fit, count > fit)), [side]: -OFFSET_H, opacity: pressed ? 0.7 : 1 },
      ]}
    >
      {count > fit && (
        <Animated.View
          entering={FadeIn}
          exiting={FadeOut}
          layout={glide}
          style={[styles.overflow, { [side]: getRowWidth(fit, false) - PEEK_HIDDEN }]}
        />
      )}
      {newest.toReversed().map((reaction, index) => (
        <Badge
          key={`${reaction.userId}-${reaction.emoji}`}
          emoji={reaction.emoji}
          isOwn={reaction.userId === authUserId}
          // Those that were there before the message came into view just stand there.
          isNew={isShown.current || isRecentReaction(reaction)}
          place={{ [side]: (fit - 1 - index) * BADGE_STEP, zIndex: index + 1 }}
        />
      ))}
    </Pressable>
  );
}

interface BadgeProps {
  emoji: string;
  isOwn: boolean;
  isNew: boolean;
  place: ViewStyle;
}

/**
 * The order of the styles matters: the white of an own reaction must come after the gray of the
 * disc to replace it.
 */
function Badge({ emoji, isOwn, isNew, place }: BadgeProps) {
  const entrance = usePopIn(isNew, POP);
  return (
    <Animated.View
      exiting={SHRINK}
      layout={glide}
      style={[styles.badge, isOwn && styles.own, place, entrance]}
    >
      <Text allowFontScaling={false} style={styles.emoji}>
        {emoji}
      </Text>
    </Animated.View>
  );
}

/**
 * The border is part of the width, so a badge of 40 shows 32 of colour inside its ring. Without
 * "as const" the position would widen to string and no longer pass as a style.
 */
const disc = {
  position: 'absolute',
  borderWidth: BORDER_WIDTH,
  borderColor: colors.BACKGROUND,
  backgroundColor: colors.DARK_GRAY,
} as const;

const styles = StyleSheet.create({
  row: { position: 'absolute', top: -21.5 - BORDER_WIDTH, height: BADGE_TOTAL },
  badge: {
    ...disc,
    width: BADGE_TOTAL,
    height: BADGE_TOTAL,
    borderRadius: BADGE_TOTAL / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  own: { backgroundColor: colors.WHITE },
  overflow: {
    ...disc,
    top: (BADGE_TOTAL - OVERFLOW_TOTAL) / 2,
    width: OVERFLOW_TOTAL,
    height: OVERFLOW_TOTAL,
    borderRadius: OVERFLOW_TOTAL / 2,
  },
  emoji: { marginTop: 2, fontFamily: 'ProximaSoft', fontSize: 16, lineHeight: 18, userSelect: 'none' },
});
