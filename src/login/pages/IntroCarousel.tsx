/*
 * Cycles through the pictures without end, showing each for PICTURE_MS before the next one comes
 * by fade or by slide. The index in state drives it: each new index runs the effect again, which
 * sets a timer that either moves the index on or first sends the whole area off sideways through
 * the shared progress value. A picture kept below the current one is what makes the current one
 * fade in.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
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

/** These slide out to the side; over all others, the next one fades in. */
const SLIDING = new Set([3, 7, 10]);

/**
 * The tilt flips from 3 to 4 and from 7 to 8, and both of these changes slide: in a fade the lower
 * phone would stick out from under one that leans the other way.
 */
const getTilt = (index: number) => (index >= 4 && index <= 7 ? -TILT : TILT);

/** Phones with photos of friends, one after the other. */
export function IntroCarousel() {
  const { appWidth } = useDimensions();
  /** The former picture stays below the current one, whose phone covers it once it has come. */
  const [{ index, below }, show] = useState<{ index: number; below?: number }>({ index: 0 });
  const progress = useSharedValue(0);
  const slides = SLIDING.has(index);

  useEffect(() => {
    const advance = () =>
      show({ index: (index + 1) % introPictures.length, below: slides ? undefined : index });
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
      // Changes the picture when the area has just left the screen. It reuses the same variable,
      // so the cleanup cancels whichever of the two timers is pending.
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
      {below !== undefined && <Picture key={below} index={below} />}
      <Picture key={index} index={index} fadesIn={below !== undefined} />
    </Animated.View>
  );
}

const Picture = ({ index, fadesIn }: { index: number; fadesIn?: boolean }) => (
  <Animated.View
    entering={fadesIn ? FadeIn.duration(500).easing(Easing.linear) : undefined}
    style={styles.picture}
  >
    <View style={[styles.tilt, { transform: [{ rotate: `${getTilt(index)}deg` }] }]}>
      <SvgXml xml={introPictures[index] ?? null} width="100%" height="100%" />
    </View>
  </Animated.View>
);

const styles = StyleSheet.create({
  area: { flex: 1 },
  picture: { ...StyleSheet.absoluteFill },
  tilt: { flex: 1 },
});
