import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useSharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { useDimensions } from '../../ui/useDimensions';
import { getPageExit, lockCatchUpDragDirection, shouldCommitCatchUpDismiss } from './gestureRules';
import type { CardMotion } from './useCardMotion';

/** How the card in front left. */
export type CatchUpExitKind = 'tap' | 'swipe';

export interface CardStackReports {
  /** The next card has come to the front. */
  onAdvance: (exit: CatchUpExitKind) => void;
  /** The last card begins to leave. */
  onCompleteRequested: (exit: CatchUpExitKind) => void;
  /** The last card is gone. */
  onCompleteLanded: (exit: CatchUpExitKind) => void;
  /** All cards were put away. */
  onDismiss: () => void;
}

export const PAGE_MS = 300;
export const EXIT_MS = 150;
/** All cards, thrown up or down. */
const AWAY_MS = 200;
const DAMPING = { dampingRatio: 0.85 };
// A pile that moves too far would show the card that has just left it.
const ADVANCE = { ...DAMPING, duration: PAGE_MS, overshootClamping: true };
const PAGE = { ...DAMPING, duration: PAGE_MS };
const SINK = { ...DAMPING, duration: EXIT_MS };
const SETTLE = { ...DAMPING, duration: 260 };

/** In screen widths: where a card is gone that was thrown aside. */
const OFF_SCREEN = 1.3;
const DISMISSED_AT = 300;
const CHROME_FADE = { duration: 150 };
/** A short drag that turns back leaves the rest of the screen alone. */
const CHROME_HOLD = 120;

/** A photo takes no tap for so long where the second one of a double tap on the card before it would skip it. */
const TIME_TO_LOOK = 500;

interface Exit {
  kind: CatchUpExitKind;
  side: -1 | 1;
}

interface Input extends CardStackReports {
  motion: CardMotion;
  activeIndex: number;
  /** The card in front only tells how to go on. People tap on it without a thought of what lies behind. */
  isTutorial: boolean;
  hasNextCard: boolean;
  isLocked: boolean;
}

/** A tap or a swipe to the side brings the next card, a swipe up or down puts all of them away. */
export function useCardGesture({
  motion,
  activeIndex,
  isTutorial,
  hasNextCard,
  isLocked,
  ...reports
}: Input) {
  const { appWidth } = useDimensions();
  const report = useReports(motion, reports);
  const { frontIndex, advance, isLeaving, hasLanded } = motion;

  /** When the card in front takes taps, on the clock of `performance.now()`. */
  const takesTapsFrom = useSharedValue(0);
  /** How a card is to leave as soon as it is drawn in front. */
  const held = useSharedValue<Exit | null>(null);
  const leave = useCallback(
    (exit: Exit) => {
      'worklet';
      if (motion.hasLanded.value) {
        held.value = exit;
        return;
      }
      const { kind, side } = exit;
      motion.isLeaving.value = true;
      // Left from a drag up or down that came to nothing; it would hold the card in its place.
      motion.direction.value = null;
      const x = side * OFF_SCREEN * appWidth;
      if (hasNextCard) {
        motion.dragX.value = withSpring(x, PAGE);
        motion.advance.value = withSpring(motion.frontIndex.value + 1, ADVANCE, (finished) => {
          'worklet';
          if (!finished) return;
          motion.frontIndex.value += 1;
          motion.hasLanded.value = true;
          takesTapsFrom.value = isTutorial ? performance.now() + TIME_TO_LOOK : 0;
          rest(motion);
          scheduleOnRN(report.advance, kind);
        });
        return;
      }
      const land = (finished?: boolean) => {
        'worklet';
        if (finished) scheduleOnRN(report.completeLanded, kind);
      };
      if (kind === 'tap') motion.exit.value = withSpring(1, SINK, land);
      else motion.dragX.value = withSpring(x, PAGE, land);
      scheduleOnRN(report.completeRequested, kind);
    },
    [motion, held, takesTapsFrom, isTutorial, hasNextCard, appWidth, report],
  );

  // Cards may have come or gone before the one in front. While it leaves, its number is not settled yet.
  useLayoutEffect(() => {
    if (isLeaving.value) return;
    frontIndex.value = activeIndex;
    advance.value = activeIndex;
    hasLanded.value = false;
    if (isLocked || !held.value) return;
    scheduleOnUI(leave, held.value);
    held.value = null;
  });

  const tapCount = useSharedValue(0);
  /** Where the card lay when the finger took it, perhaps on its way back from the last drag. */
  const grip = useSharedValue({ x: 0, y: 0 });
  return useMemo(() => {
    const { dragX, dragY, direction, dismissProgress, chromeAlpha } = motion;
    const drag = Gesture.Pan()
      .enabled(!isLocked)
      .onStart(({ translationX, translationY }) => {
        // The way that the finger took to begin would otherwise come as a jump, and so would that of a flying card.
        const from = isFlying(motion) ? { x: 0, y: 0 } : { x: dragX.value, y: dragY.value };
        grip.value = { x: from.x - translationX, y: from.y - translationY };
        direction.value = null;
      })
      .onUpdate(({ translationX, translationY }) => {
        if (isFlying(motion)) {
          // The next card begins where it lies, however far the finger has come by then.
          grip.value = { x: -translationX, y: -translationY };
          return;
        }
        if (!direction.value) {
          direction.value = lockCatchUpDragDirection(translationX, translationY, hasNextCard);
          if (direction.value && direction.value !== 'page') {
            chromeAlpha.value = withDelay(CHROME_HOLD, withTiming(0, CHROME_FADE));
          }
        }
        dragX.value = grip.value.x + translationX;
        dragY.value = grip.value.y + translationY;
        if (direction.value === 'page') return;
        const progress = Math.min(1, Math.hypot(dragX.value, dragY.value) / DISMISSED_AT);
        dismissProgress.value = easeInOut(progress);
      })
      .onEnd(({ velocityX, velocityY }, isLetGo) => {
        if (isFlying(motion)) return;
        const release = { translationX: dragX.value, translationY: dragY.value, velocityX, velocityY };
        // A call or a pulled-down shade has taken the finger away: nobody has decided anything.
        if (!isLetGo) return settle(motion);
        if (direction.value === 'dismiss') {
          if (!shouldCommitCatchUpDismiss(release)) return settle(motion);
          motion.isLeaving.value = true;
          dismissProgress.value = withTiming(1, { duration: AWAY_MS });
          motion.exit.value = withTiming(1, { duration: AWAY_MS }, (finished) => {
            'worklet';
            if (finished) scheduleOnRN(report.dismiss);
          });
          return;
        }
        const side = direction.value ? getPageExit(release, appWidth) : 0;
        if (side === 0) settle(motion);
        else leave({ kind: 'swipe', side });
      });

    return Gesture.Exclusive(
      drag,
      Gesture.Tap()
        .enabled(!isLocked)
        .onEnd((_, isTap) => {
          if (!isTap || isFlying(motion) || performance.now() < takesTapsFrom.value) return;
          leave({ kind: 'tap', side: tapCount.value % 2 === 0 ? -1 : 1 });
          tapCount.value += 1;
        }),
    );
  }, [motion, grip, tapCount, takesTapsFrom, leave, hasNextCard, appWidth, isLocked, report]);
}

/** The same functions for as long as the cards are there, so that a gesture can outlast a drawing. */
function useReports({ isLeaving }: CardMotion, reports: CardStackReports) {
  const latest = useRef(reports);
  latest.current = reports;
  return useState(() => ({
    advance(exit: CatchUpExitKind) {
      isLeaving.value = false;
      latest.current.onAdvance(exit);
    },
    completeRequested: (exit: CatchUpExitKind) => latest.current.onCompleteRequested(exit),
    completeLanded: (exit: CatchUpExitKind) => latest.current.onCompleteLanded(exit),
    dismiss: () => latest.current.onDismiss(),
  }))[0];
}

const easeInOut = Easing.inOut(Easing.quad);

function isFlying({ isLeaving, hasLanded }: CardMotion) {
  'worklet';
  return isLeaving.value && !hasLanded.value;
}

/** Everything back to its place. The direction stays until the next drag, or the pile would jump on its way. */
function settle({ dragX, dragY, dismissProgress, chromeAlpha }: CardMotion) {
  'worklet';
  dragX.value = withSpring(0, SETTLE);
  dragY.value = withSpring(0, SETTLE);
  dismissProgress.value = withSpring(0, SETTLE);
  chromeAlpha.value = withTiming(1, CHROME_FADE);
}

function rest({ dragX, dragY, direction, dismissProgress, chromeAlpha }: CardMotion) {
  'worklet';
  dragX.value = 0;
  dragY.value = 0;
  direction.value = null;
  dismissProgress.value = 0;
  chromeAlpha.value = 1;
}
