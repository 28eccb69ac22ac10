import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import type { HistoryEntry } from '../../moments/store/historyEntry';
import { CatchUpSlotCard } from './CatchUpSlotCard';
import { CARDS_BEHIND, FRONT_POSE, getCatchUpStackHeight } from './geometry';
import { SUNK_SCALE, SUNK_TRAVEL } from './sinking';
import { type CardStackReports, useCardGesture } from './useCardGesture';
import type { CardMotion } from './useCardMotion';

/** How much of the finger's way the pile follows while it is put away. */
const RUBBER_BAND = 0.4;

interface Props extends CardStackReports {
  cards: readonly HistoryEntry[];
  activeIndex: number;
  /** The card in front only tells what to do. */
  isTutorial: boolean;
  cardSize: number;
  motion: CardMotion;
  isLocked: boolean;
  /** What screen readers call the card in front. */
  accessibilityLabel: string;
  /** The photo in front shows, or won't for now. */
  onActiveImageSettled: () => void;
}

/** The new photos on a pile, the oldest on top. */
export function CatchUpCardStack({
  cards,
  activeIndex,
  isTutorial,
  cardSize,
  motion,
  isLocked,
  accessibilityLabel,
  onActiveImageSettled,
  ...reports
}: Props) {
  const hasNextCard = activeIndex < cards.length - 1;
  const gesture = useCardGesture({ motion, activeIndex, isTutorial, hasNextCard, isLocked, ...reports });

  const { direction, dragY, exit } = motion;
  const pile = useAnimatedStyle(() => {
    const lift = direction.value === 'dismiss' ? dragY.value * RUBBER_BAND : 0;
    // Down, unless it is being thrown up.
    const sinking = exit.value * cardSize * SUNK_TRAVEL * (lift < 0 ? -1 : 1);
    const shrinking = Math.min(1, Math.abs(lift) / 300) ** 2 * 0.5;
    return {
      opacity: 1 - exit.value,
      transform: [
        { translateY: lift + sinking },
        { scale: (1 - shrinking) * (1 - exit.value * (1 - SUNK_SCALE)) },
      ],
    };
  });

  const shown = cards.slice(activeIndex, activeIndex + CARDS_BEHIND + 1);
  const size = { width: cardSize, height: cardSize };
  return (
    <Animated.View style={[{ width: cardSize, height: getCatchUpStackHeight(cardSize) }, pile]}>
      {shown
        .map((moment, place) => (
          <CatchUpSlotCard
            key={moment.canonical_uid}
            moment={moment}
            index={activeIndex + place}
            isActive={place === 0}
            // The one behind must not change its face as it comes to the front.
            showsCaption={place <= 1}
            remainingCount={cards.length - activeIndex - place - 1}
            cardSize={cardSize}
            motion={motion}
            onImageSettled={place === 0 ? onActiveImageSettled : undefined}
          />
        ))
        .reverse()}
      <GestureDetector gesture={gesture}>
        <View
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          style={[styles.touchLayer, size]}
        />
      </GestureDetector>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ touchLayer: { position: 'absolute', top: FRONT_POSE.top } });
