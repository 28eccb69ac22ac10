import type { ViewProps } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

/** Glides to the height and place that its content gives it, after `delay` milliseconds. */
export const GrowingView = ({ delay = 0, ...props }: ViewProps & { delay?: number }) => (
  <Animated.View layout={LinearTransition.delay(delay)} {...props} />
);
