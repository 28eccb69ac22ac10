import type { ViewProps } from 'react-native';
import Animated, { LinearTransition } from 'react-native-reanimated';

/** Glides to the height and place that its content gives it. */
export const GrowingView = (props: ViewProps) => <Animated.View layout={LinearTransition} {...props} />;
