import { Keyframe } from 'react-native-reanimated';

const at = (opacity: number, scale: number) => ({ opacity, transform: [{ scale }] });

/** Badges pop up with a slight overshoot and shrink away. Keyframes, because they also run in browsers. */
export const POP_IN = new Keyframe({ 0: at(0, 0.3), 65: at(0.8, 1.05), 100: at(1, 1) }).duration(300);
export const POP_OUT = new Keyframe({ 0: at(1, 1), 100: at(0, 0.3) }).duration(300);
