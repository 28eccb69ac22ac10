/*
 * Lays a photo out at its final place on the pile and uses transforms to make it start over its
 * cell in the picker. One shared value runs from 0 to 1 after a short wait that depends on the
 * index, and the animated style scales the starting offset and size down to nothing with it.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import type { ViewRectangle } from '../../native/deviceTypes';
import type { CardPlace } from '../photos/PhotoSwipeStack';
import { QuorvalePhoto } from '../photos/QuorvalePhoto';
import { fitIntoContainer, getFlightStart } from './photoFlight';

const FLIGHT = { duration: 200, easing: Easing.out(Easing.ease) };
const STAGGER_MS = 8;
const LONGEST_STAGGER_MS = 40;

interface Props extends CardPlace {
  imageUrl: string;
  /** Where the picker showed the photo. */
  thumbnailLayout: ViewRectangle;
  containerLayout: ViewRectangle;
  onStep: (step: 1 | -1) => void;
}

/** A picked photo, which flies from its cell in the picker onto the pile. */
export function PhotoItemStackItem({
  imageUrl,
  thumbnailLayout,
  containerLayout,
  isInCenter,
  index,
  onStep,
}: Props) {
  const progress = useSharedValue(0);
  useEffect(() => {
    // Index 3 waits 24 ms; from index 5 on the wait stays at 40 ms, so a large pile does not take
    // longer to gather.
    const wait = Math.min(index * STAGGER_MS, LONGEST_STAGGER_MS);
    progress.value = withDelay(wait, withTiming(1, FLIGHT));
  }, [index, progress]);
  const start = getFlightStart(thumbnailLayout, containerLayout);
  const flight = useAnimatedStyle(() => {
    // The part of the way still to go. With a starting scale of 0.4, halfway gives 1 + (0.4 - 1) *
    // 0.5 = 0.7.
    const away = 1 - progress.value;
    return {
      transform: [
        { translateX: start.x * away },
        { translateY: start.y * away },
        { scale: 1 + (start.scale - 1) * away },
        // Every other photo turns a little as it comes to the top.
        { rotate: `${isInCenter.value * (index % 2) * progress.value}deg` },
      ],
    };
  }, [start.x, start.y, start.scale, index]);
  return (
    <Animated.View style={[styles.photo, fitIntoContainer(thumbnailLayout, containerLayout), flight]}>
      <QuorvalePhoto imageUrl={imageUrl} isInCenter={isInCenter} onStep={onStep} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ photo: { position: 'absolute', borderRadius: 32, overflow: 'hidden' } });
