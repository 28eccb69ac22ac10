import { View, type ViewProps } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

/**
 * Glides to the height that its content gives it, after `delay` milliseconds, and what is below goes along. The layout transitions of browsers
 * would squash the content instead.
 */
export function GrowingView({ delay = 0, ...props }: ViewProps & { delay?: number }) {
  const height = useSharedValue<number | undefined>(undefined);
  const grown = useAnimatedStyle(() => ({ height: height.value ?? 'auto' }));
  return (
    <Animated.View style={[CLIP, grown]}>
      <View
        {...props}
        onLayout={({ nativeEvent: { layout } }) => {
          height.value =
            height.value === undefined ? layout.height : withDelay(delay, withTiming(layout.height));
        }}
      />
    </Animated.View>
  );
}

const CLIP = { overflow: 'hidden' } as const;
