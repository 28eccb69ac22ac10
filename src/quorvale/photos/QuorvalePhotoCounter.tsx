/*
 * Writes a photo's place among the others in a small pill that fades as the photo sinks below the
 * top. The pill takes no touches, so taps reach the photo beneath.
 */
import { StyleSheet } from 'react-native';
import Animated, { type DerivedValue, interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { BrivetText } from '../../ui/text/BrivetText';

interface Props {
  totalItems: number;
  /**
   * Counts from 0: index 1 of 6 reads "2 / 6".
   */
  currentIndex: number;
  isInCenter: DerivedValue<number>;
}

/** "2 / 6" in the corner of the photo on top. */
export function QuorvalePhotoCounter({ totalItems, currentIndex, isInCenter }: Props) {
  // Half faded at a depth of 0.1. A card that flies off has a negative depth and keeps its pill.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(isInCenter.value, [0, 0.2], [1, 0], 'clamp'),
  }));
  return (
    <Animated.View style={[styles.pill, fade]} pointerEvents="none">
      <BrivetText variant="callout" weight={700}>
        {`${currentIndex + 1} / ${totalItems}`}
      </BrivetText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    top: '2%',
    right: '3%',
    paddingHorizontal: 6,
    paddingVertical: 3,
    borderRadius: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
});
