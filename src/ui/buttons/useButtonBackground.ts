import { useEffect } from 'react';
import { interpolateColor, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** Blends a button's background between its two colours when it is enabled or disabled. */
export function useButtonBackground(disabled: boolean, color: string, disabledColor: string) {
  const enabled = useSharedValue(disabled ? 0 : 1);
  useEffect(() => {
    enabled.value = withTiming(disabled ? 0 : 1, { duration: 250 });
  }, [enabled, disabled]);
  return useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(enabled.value, [0, 1], [disabledColor, color]),
  }));
}
