/*
 * Places one card by the shared values of the pile, so a drag or a spring moves it without a
 * render. The card whose index equals `frontIndex` follows the finger; the others take their pose
 * from their distance to `advance`, which slides from one index to the next as a card leaves.
 * Inside the frame lies either the tutorial or a moment, then the black that dims it, then the
 * badge.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { colors } from '../../ui/colors';
import { IMAGE_BORDER_RADIUS_DIVISOR } from '../../ui/useDimensions';
import { CatchUpMomentCard } from './CatchUpMomentCard';
import { CatchUpProgressBadge } from './CatchUpProgressBadge';
import { CatchUpTutorialCard } from './CatchUpTutorialCard';
import { isCatchUpTutorialMoment } from './cards';
import { FRONT_POSE, getCatchUpTransformForOffset } from './geometry';
import type { CardMotion } from './useCardMotion';

/**
 * Only for the way up or down: 100 of drag moves the card by 28. Sideways it follows in full.
 */
const RUBBER_BAND = 0.28;
/**
 * About 25.7 degrees, reached at a drag of about 1071, which makes 0.024 degrees for each unit: a
 * drag of 100 leans the card by 2.4.
 */
const MAX_ROTATION_DEG = 180 / 7;
/** How far a card is dragged when it leans as far as it can. */
const FULL_LEAN_AT = 300 / RUBBER_BAND;

interface Props {
  moment: HistoryEntry;
  /**
   * The place in the whole list, not in the pile, so it can be compared with `frontIndex` and
   * `advance` and stays the same as the pile moves up.
   */
  index: number;
  /**
   * Comes with a render, while `frontIndex` moves on as soon as the spring ends. For a moment the
   * new front card is already posed as such with this still false.
   */
  isActive: boolean;
  showsCaption: boolean;
  /** How many cards come after it. */
  remainingCount: number;
  cardSize: number;
  motion: CardMotion;
  onImageSettled?: () => void;
}

/** One card of the pile: in the hand, on its way up, or waiting. */
export const CatchUpSlotCard = memo(function CatchUpSlotCard({
  moment,
  index,
  isActive,
  showsCaption,
  remainingCount,
  cardSize,
  motion,
  onImageSettled,
}: Props) {
  const { advance, frontIndex, direction, dragX, dragY, chromeAlpha } = motion;
  const pose = useAnimatedStyle(() => {
    // With `advance` at 2.5, card 3 is half a place behind: top 17.995, turned by -2.5 degrees.
    // Card 2 stays with the drag until `frontIndex` becomes 3; then its offset is -1 and it turns
    // invisible, so the reset of the drag doesn't bring it back into sight.
    if (index !== frontIndex.value) {
      const { top, rotationDeg, opacity } = getCatchUpTransformForOffset(index - advance.value);
      return {
        opacity: opacity * chromeAlpha.value,
        transform: [{ translateX: 0 }, { translateY: top }, { rotate: `${rotationDeg}deg` }],
      };
    }
    // While all are put away, the whole pile follows the finger.
    const isHeld = direction.value !== 'dismiss';
    const x = isHeld ? dragX.value : 0;
    const lean = interpolate(
      x,
      [-FULL_LEAN_AT, FULL_LEAN_AT],
      [-MAX_ROTATION_DEG, MAX_ROTATION_DEG],
      'clamp',
    );
    // The shifts come before the rotation, so they run along the screen and not along the leaning
    // card.
    return {
      opacity: 1,
      transform: [
        { translateX: x },
        { translateY: FRONT_POSE.top + (isHeld ? dragY.value * RUBBER_BAND : 0) },
        { rotate: `${lean}deg` },
      ],
    };
  });
  const dim = useAnimatedStyle(() => ({
    opacity: getCatchUpTransformForOffset(index - advance.value).dimOpacity,
  }));
  // Fades in over the last place: at an offset of 0.25 it is at 0.75. The clamp holds it at 1 when
  // `advance` runs past a leaving card.
  const badge = useAnimatedStyle(() => ({
    opacity: interpolate(index - advance.value, [0, 1], [1, 0], 'clamp'),
  }));

  const frame = { width: cardSize, height: cardSize, borderRadius: cardSize / IMAGE_BORDER_RADIUS_DIVISOR };
  return (
    <Animated.View pointerEvents="none" aria-hidden={!isActive} style={[styles.card, frame, pose]}>
      {isCatchUpTutorialMoment(moment) ? (
        <CatchUpTutorialCard moment={moment} size={cardSize} />
      ) : (
        <CatchUpMomentCard
          moment={moment}
          isActive={isActive}
          showsCaption={showsCaption}
          size={cardSize}
          onImageSettled={onImageSettled}
        />
      )}
      <Animated.View style={[StyleSheet.absoluteFill, styles.dim, dim]} />
      {remainingCount > 0 && (
        <Animated.View style={[styles.badge, badge]}>
          <CatchUpProgressBadge remainingCount={remainingCount} />
        </Animated.View>
      )}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  // Its own colour is opaque: the next card would show through while its picture loads.
  card: { position: 'absolute', overflow: 'hidden', backgroundColor: colors.WHITE10_ON_TOP_OF_BLACK },
  dim: { backgroundColor: colors.BLACK },
  badge: { position: 'absolute', top: 18, right: 18 },
});
