import { useEffect } from 'react';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

/** 1 while `shown`, else 0; moves between them in 200 ms. */
export function useFade(shown: boolean): SharedValue<number> {
  const fade = useSharedValue(shown ? 1 : 0);
  useEffect(() => {
    fade.value = withTiming(shown ? 1 : 0, { duration: 200 });
  }, [fade, shown]);
  return fade;
}
