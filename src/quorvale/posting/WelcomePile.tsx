/*
 * Runs a decorative, endless slideshow of bundled photos. A timer raises one shared position by a
 * whole step at a time, and each card derives its own depth, stacking order and placement from it,
 * so the cards stay in step without rendering again.
 */
import { useEffect } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { placeCard } from '../photos/stackMotion';

const PHOTOS: ImageSourcePropType[] = [
  require('../../../assets/images/welcome/balloons.jpg'),
  require('../../../assets/images/welcome/coffee.jpg'),
  require('../../../assets/images/welcome/hills.jpg'),
  require('../../../assets/images/welcome/flowers.jpg'),
  require('../../../assets/images/welcome/camp.jpg'),
];
/**
 * Matched to the photos by index and also used as React keys, so the values must differ from each
 * other.
 */
const TILTS = [-5, 8, -9, 6, -7];
/**
 * Counted from start to start: a flick takes 550 ms of it, which leaves 1150 ms of rest.
 */
const PAUSE_MS = 1700;
const FLICK = { duration: 550, easing: Easing.inOut(Easing.cubic) };

/** Photos on a pile that flicks through itself, round and round. */
export function WelcomePile({ width, height }: { width: number; height: number }) {
  const position = useSharedValue(0);
  useEffect(() => {
    // Grows without end; the cards fold it back into the range of the pile.
    let next = 0;
    const timer = setInterval(() => {
      position.value = withTiming(++next, FLICK);
    }, PAUSE_MS);
    return () => clearInterval(timer);
  }, [position]);
  return (
    <View style={{ width, height }} aria-hidden>
      {PHOTOS.map((photo, index) => (
        <WelcomeCard key={TILTS[index]} photo={photo} index={index} position={position} width={width} />
      ))}
    </View>
  );
}

interface CardProps {
  photo: ImageSourcePropType;
  index: number;
  position: SharedValue<number>;
  width: number;
}

function WelcomeCard({ photo, index, position, width }: CardProps) {
  const place = useAnimatedStyle(() => {
    const count = PHOTOS.length;
    // The remainder keeps the sign in JavaScript, hence the added count. With five photos, card 0
    // at position 1 gets (-1 + 5) % 5 = 4, the bottom. At position 0.3 it gets 4.7, which becomes
    // -0.3 below: still on top, on its way out.
    const depth = (((index - position.value) % count) + count) % count;
    // The card that flies off comes back beneath all others.
    const isInCenter = depth > count - 1 ? depth - count : depth;
    return {
      zIndex: count - Math.ceil(isInCenter),
      ...placeCard({
        isInCenter,
        pull: 0,
        tilt: TILTS[index] ?? 0,
        canvasWidth: 1.6 * width,
        scaleDownWhenBehind: true,
      }),
    };
  }, [index, width]);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.card, place]}>
      <Image source={photo} resizeMode="cover" style={styles.photo} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 32, overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
});
