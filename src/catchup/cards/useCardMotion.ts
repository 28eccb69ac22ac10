import { useState } from 'react';
import { makeMutable, type SharedValue } from 'react-native-reanimated';
import type { DragDirection } from './gestureRules';

/** Where everything is that the finger moves. It lives on the animation thread. */
export interface CardMotion {
  /** How far the pile has moved up, in cards: at 1 the second one lies in front. */
  advance: SharedValue<number>;
  /** The card that follows the finger. */
  frontIndex: SharedValue<number>;
  dragX: SharedValue<number>;
  dragY: SharedValue<number>;
  direction: SharedValue<DragDirection | null>;
  /** A card or the whole pile is on its way out: nothing else can be begun. */
  isLeaving: SharedValue<boolean>;
  /** The next card is in front already, and yet to be drawn as that. It follows the finger, but can't leave. */
  hasLanded: SharedValue<boolean>;
  /** At 1 the pile has sunk away, and what stands above it too. */
  exit: SharedValue<number>;
  /** At 1 the page below shows as if no cards had been there. */
  dismissProgress: SharedValue<number>;
  /** Of all but the card in the hand. */
  chromeAlpha: SharedValue<number>;
}

const createCardMotion = (): CardMotion => ({
  advance: makeMutable(0),
  frontIndex: makeMutable(0),
  dragX: makeMutable(0),
  dragY: makeMutable(0),
  direction: makeMutable<DragDirection | null>(null),
  isLeaving: makeMutable(false),
  hasLanded: makeMutable(false),
  exit: makeMutable(0),
  dismissProgress: makeMutable(0),
  chromeAlpha: makeMutable(1),
});

export const useCardMotion = () => useState(createCardMotion)[0];
