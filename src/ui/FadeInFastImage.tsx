import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { CachedImage, type CachedImageProps } from '../native/CachedImage';

type FadeInFastImageProps = Omit<CachedImageProps, 'onProgress' | 'onLoadEnd'>;

/** A picture that shows at once when the phone has it, and fades in when it had to be fetched. */
export function FadeInFastImage({ recyclingKey, style, ...image }: FadeInFastImageProps) {
  const { opacity = 1, ...box } = StyleSheet.flatten(style) ?? {};
  const shown = useSharedValue(1);
  const fetched = useRef(false);
  const fade = useAnimatedStyle(() => ({ opacity: shown.value * Number(opacity) }), [opacity]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new key is a new picture in the same cell.
  useLayoutEffect(() => {
    fetched.current = false;
    shown.value = 1;
  }, [recyclingKey, shown]);

  return (
    <Animated.View style={[styles.frame, box as ViewStyle, fade]}>
      <CachedImage
        {...image}
        recyclingKey={recyclingKey}
        style={StyleSheet.absoluteFill}
        onProgress={() => {
          fetched.current = true;
          shown.value = 0;
        }}
        onLoadEnd={() => {
          if (fetched.current) shown.value = withTiming(1, { duration: 300 });
          fetched.current = false;
        }}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
