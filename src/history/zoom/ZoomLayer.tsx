/*
 * Publishes a handle on the registry from context, through which other code flies one picture
 * across the screen. The order is show, then animateTo once its promise resolves, then clear;
 * finish cuts a flight short. Shared values carry the places and the progress, so the flight
 * itself needs no render.
 */
import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ZoomTransitionContext } from '../../moments/cell/ZoomTransitionProvider';
import type { ZoomPlace } from '../../moments/cell/zoomRegistry';
import { CachedImage } from '../../native/CachedImage';

const FLIGHT = { duration: 280, easing: Easing.bezier(0.2, 0, 0, 1) };
const NOWHERE: ZoomPlace = { x: 0, y: 0, width: 0, height: 0, borderRadius: 0 };

/** The picture that flies between grid and pager. It fills the screen and takes no touches. */
export function ZoomLayer() {
  const registry = useContext(ZoomTransitionContext);
  const [uri, setUri] = useState<string | null>(null);
  const onPictureShown = useRef<() => void>(undefined);
  const from = useSharedValue(NOWHERE);
  const to = useSharedValue(NOWHERE);
  const progress = useSharedValue(0);

  useEffect(() => {
    if (!registry) return;
    registry.layer = {
      show: (picture, place) =>
        new Promise((resolve) => {
          // Both ends are the same place, so the picture rests there until animateTo names a
          // target. The promise resolves when the image reports the end of loading.
          from.value = place;
          to.value = place;
          progress.value = 0;
          onPictureShown.current = resolve;
          setUri(picture);
        }),
      animateTo: (place) =>
        new Promise((resolve) => {
          to.value = place;
          // Counts on show having set progress to 0. The callback runs on the UI thread, hence the
          // hop back to resolve, and it also runs on cancellation, so finish settles this promise
          // too.
          progress.value = withTiming(1, FLIGHT, () => scheduleOnRN(resolve));
        }),
      finish() {
        cancelAnimation(progress);
        progress.value = 1;
      },
      clear: () => setUri(null),
    };
    return () => {
      registry.layer = null;
    };
  }, [registry, from, to, progress]);

  // The box has its final size from the start and is only scaled. Halfway from width 100 to 400
  // the scale is 250 / 400 = 0.625. A radius of 10 at that point is set as 16, because scaling
  // shrinks it back to 10.
  const flying = useAnimatedStyle(() => {
    const between = (side: keyof ZoomPlace) =>
      from.value[side] + (to.value[side] - from.value[side]) * progress.value;
    // NOWHERE has width 0, which would make the scale a division by zero.
    const width = Math.max(to.value.width, 1);
    const scale = between('width') / width;
    return {
      width: to.value.width,
      height: to.value.height,
      borderRadius: between('borderRadius') / scale,
      transform: [{ translateX: between('x') }, { translateY: between('y') }, { scale }],
    };
  });

  if (!uri) return null;
  return (
    <Animated.View style={[styles.picture, flying]}>
      <CachedImage
        source={{ uri }}
        style={StyleSheet.absoluteFill}
        onLoadEnd={() => onPictureShown.current?.()}
      />
    </Animated.View>
  );
}

/**
 * Scaling from the top left corner lets x and y serve directly as translations; from the centre,
 * the picture would be off its place whenever the scale isn't 1.
 */
const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    left: 0,
    top: 0,
    overflow: 'hidden',
    transformOrigin: 'top left',
    pointerEvents: 'none',
  },
});
