import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  FadeOut,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { useDimensions } from '../../ui/useDimensions';
import { introPictures } from './introPictures';

const PICTURE_MS = 1500;
const SLIDE_MS = 250;
const SLIDE_IN = { mass: 1, damping: 9.735, stiffness: 33, velocity: 0 };
const TILT = 6;

/** These slide out to the side; all others fade into the next. */
const SLIDING = new Set([3, 7, 10]);

const getTilt = (index: number) => (index >= 4 && index <= 7 ? -TILT : TILT);

/** Phones with photos of friends, one after the other. */
export function IntroCarousel() {
  const { appWidth } = useDimensions();
  const [index, setIndex] = useState(0);
  const wasSliding = useRef(false);
  const progress = useSharedValue(0);
  const slides = SLIDING.has(index);

  useEffect(() => {
    const advance = () => {
      wasSliding.current = slides;
      setIndex((index + 1) % introPictures.length);
    };
    let timer = setTimeout(() => {
      if (!slides) {
        advance();
        return;
      }
      progress.value = withSequence(
        withTiming(-1, { duration: SLIDE_MS, easing: Easing.out(Easing.quad) }),
        withTiming(1, { duration: 0 }),
        withSpring(0, SLIDE_IN),
      );
      timer = setTimeout(advance, SLIDE_MS);
    }, PICTURE_MS);
    return () => clearTimeout(timer);
  }, [index, slides, progress]);

  const slide = useAnimatedStyle(
    () => ({ transform: [{ translateX: progress.value * appWidth }] }),
    [appWidth],
  );
  return (
    <Animated.View style={[styles.area, slide]} aria-hidden>
      <Animated.View
        key={index}
        entering={wasSliding.current ? undefined : FadeIn.duration(500).easing(Easing.linear)}
        exiting={slides ? undefined : FadeOut.delay(20).duration(480).easing(Easing.linear)}
        style={styles.picture}
      >
        <View style={[styles.tilt, { transform: [{ rotate: `${getTilt(index)}deg` }] }]}>
          <SvgXml xml={introPictures[index] ?? null} width="100%" height="100%" />
        </View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  picture: { ...StyleSheet.absoluteFill },
  tilt: { flex: 1 },
});
