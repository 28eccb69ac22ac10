import { Keyframe } from 'react-native-reanimated';

/** The spring with which badges come, by `usePopIn`. */
export const POP = { duration: 300, dampingRatio: 0.7 };

export const POP_OUT = new Keyframe({
  0: { opacity: 1, transform: [{ scale: 1 }] },
  100: { opacity: 0, transform: [{ scale: 0.3 }] },
}).duration(300);
