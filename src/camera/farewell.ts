import { type SharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { PageMotion } from './usePageMotion';

const RETURN_SPRING = { mass: 1, stiffness: 199.32, damping: 18 };

/** Answers when the value has arrived, or when something else has taken it over. */
const moveTo = (value: SharedValue<number>, target: number, duration: number) =>
  new Promise<void>((resolve) => {
    value.value = withTiming(target, { duration }, () => {
      'worklet';
      scheduleOnRN(resolve);
    });
  });

/** The sent photo flies up and away. */
export function flyAway({ uiOpacity, imageYOffset }: PageMotion, distance: number) {
  uiOpacity.value = withTiming(0, { duration: 300 });
  return moveTo(imageYOffset, distance, 400);
}

export const fadeOut = ({ wholeScreenOpacity }: PageMotion) => moveTo(wholeScreenOpacity, 0, 200);

/** The live picture grows from nothing to where the photo was. */
export function growBack(motion: PageMotion) {
  motion.imageYOffset.value = 0;
  motion.overlayScrollProgress.value = 0;
  // Nothing of the photo's controls comes back with it.
  motion.controlsOpacity.value = 1;
  motion.wholeScreenScale.value = 0;
  motion.wholeScreenScale.value = withSpring(1, RETURN_SPRING);
  motion.wholeScreenOpacity.value = 1;
  // One that swings takes no touches whenever it is a little less than all there.
  motion.topLevelHeaderOpacity.value = withSpring(1, { ...RETURN_SPRING, overshootClamping: true });
}
