import { type ReactNode, type Ref, useImperativeHandle, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  type DerivedValue,
  Easing,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { getAdjustableProps } from '../../native/adjustable';
import { useDimensions } from '../../ui/useDimensions';
import { calculateMaxOverflowHeight, getRestPosition, placeCard, rubberBand, toCards } from './stackMotion';

export const NAVIGATION_ANIMATION_DURATION = 300;
const MOVE = { duration: NAVIGATION_ANIMATION_DURATION, easing: Easing.out(Easing.ease) };
const REST = { duration: 380, dampingRatio: 0.85 };
/** Cards around the one on top that are drawn: a large picture takes much of a phone's memory. */
const DRAWN = { before: 2, behind: 4 };

export interface PhotoSwipeStackHandle {
  goToIndex: (index: number) => void;
  /** One card on or back, also while the pile still moves. */
  goBy: (step: 1 | -1) => void;
}

export interface CardPlace {
  /** How many cards lie on this one: 0 on top, negative once it was swiped away. */
  isInCenter: DerivedValue<number>;
  index: number;
}

interface Props<Item> {
  ref?: Ref<PhotoSwipeStackHandle>;
  /** Whose photos they are. */
  accessibilityLabel: string;
  /** The first one lies on top. */
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  renderChild: (item: Item, place: CardPlace) => ReactNode;
  canvasHeight: number;
  maxRotationDegrees?: number;
  /** Where room is kept for the corners of tilted cards. */
  enforceEdge?: 'top' | 'bottom';
  scaleDownWhenBehind?: boolean;
  /** Comes as soon as another card is nearest, also while the finger still moves. */
  onNewItemInCenter?: (index: number) => void;
}

/** Photos in a pile, each leaning a little, to flick through to the left and back. */
export function PhotoSwipeStack<Item>({
  ref,
  accessibilityLabel,
  data,
  keyExtractor,
  renderChild,
  canvasHeight,
  maxRotationDegrees = 12,
  enforceEdge,
  scaleDownWhenBehind = false,
  onNewItemInCenter,
}: Props<Item>) {
  const { appWidth: canvasWidth } = useDimensions();
  const count = data.length;
  /** In cards: at 1 the second one lies on top. */
  const position = useSharedValue(0);
  const target = useSharedValue(0);
  const [top, setTop] = useState(0);
  // None lies quite straight: the pile would look like a single photo.
  const [tilts] = useState(() => data.map(() => 0.5 + 0.5 * Math.random()));

  const goToIndex = (index: number) => {
    if (index < 0 || index >= count) return;
    target.value = index;
    position.value = withTiming(index, MOVE);
  };
  useImperativeHandle(ref, () => ({ goToIndex, goBy: (step) => goToIndex(target.value + step) }));

  const start = useSharedValue(0);
  const swipe = useMemo(
    () =>
      Gesture.Pan()
        .activeOffsetX([-10, 10])
        .failOffsetY([-12, 12])
        .onStart(({ translationX }) => {
          cancelAnimation(position);
          // The way that the finger took to begin would otherwise come as a jump.
          start.value = position.value - toCards(translationX, canvasWidth);
        })
        .onUpdate(({ translationX }) => {
          position.value = rubberBand(start.value + toCards(translationX, canvasWidth), count);
        })
        .onEnd(({ velocityX }) => {
          const velocity = toCards(velocityX, canvasWidth);
          target.value = getRestPosition(position.value, velocity, start.value, count);
          position.value = withSpring(target.value, { ...REST, velocity });
        }),
    [canvasWidth, count, position, start, target],
  );

  useAnimatedReaction(
    () => Math.min(Math.max(Math.round(position.value), 0), count - 1),
    (index, former) => {
      if (former === null || index === former) return;
      scheduleOnRN(setTop, index);
      if (onNewItemInCenter) scheduleOnRN(onNewItemInCenter, index);
    },
    [count, onNewItemInCenter],
  );

  const room = enforceEdge ? calculateMaxOverflowHeight(canvasWidth, canvasHeight, maxRotationDegrees) : 0;
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View
        style={[
          styles.canvas,
          { height: canvasHeight },
          enforceEdge === 'top' ? { paddingTop: room } : { paddingBottom: room },
        ]}
      >
        {/* Beneath the photos, since what lies on them can be pressed by itself. */}
        <View
          {...getAdjustableProps({
            label: accessibilityLabel,
            value: top + 1,
            min: 1,
            max: count,
            text: `${top + 1} / ${count}`,
            onStep: (by) => goToIndex(target.value + by),
          })}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.pile}>
          {data.map((item, index) =>
            index < top - DRAWN.before || index > top + DRAWN.behind ? null : (
              <Card
                key={keyExtractor(item)}
                index={index}
                count={count}
                position={position}
                tilt={(tilts[index] ?? 0) * maxRotationDegrees * (index % 2 === 0 ? 1 : -1)}
                canvasWidth={canvasWidth}
                scaleDownWhenBehind={scaleDownWhenBehind}
                render={(place) => renderChild(item, place)}
              />
            ),
          )}
        </View>
      </View>
    </GestureDetector>
  );
}

interface CardProps {
  index: number;
  count: number;
  position: SharedValue<number>;
  tilt: number;
  canvasWidth: number;
  scaleDownWhenBehind: boolean;
  render: (place: CardPlace) => ReactNode;
}

function Card({ index, count, position, tilt, canvasWidth, scaleDownWhenBehind, render }: CardProps) {
  const isInCenter = useDerivedValue(
    () => index - Math.min(Math.max(position.value, 0), count - 1),
    [index, count],
  );
  const place = useAnimatedStyle(() => {
    const pull = position.value - Math.min(Math.max(position.value, 0), count - 1);
    return placeCard({ isInCenter: isInCenter.value, pull, tilt, canvasWidth, scaleDownWhenBehind });
  }, [count, tilt, canvasWidth, scaleDownWhenBehind]);
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { zIndex: count - index }, place]}
      pointerEvents="box-none"
    >
      {render({ isInCenter, index })}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ canvas: { width: '100%' }, pile: { flex: 1 } });
