import { useState } from 'react';
import { type DerivedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** What a moving value says, as plain state: it redraws only when the answer changes, never by frame. */
export function useMotionState<Answer extends string | boolean>(
  motion: Readonly<DerivedValue<Answer>>,
  initial: Answer,
): Answer {
  const [state, setState] = useState(initial);
  useAnimatedReaction(
    () => motion.value,
    (answer, previous) => {
      if (answer !== previous) scheduleOnRN(setState, answer);
    },
  );
  return state;
}
