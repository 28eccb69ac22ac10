import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { emptyStar, filledStar } from '../../../ui/icons/icons';

export const MAX_STARS = 5;
const MARGIN = 4;

interface Props {
  /** Follows a finger without drawing anything again. */
  rating: SharedValue<number>;
  size: number;
}

/** Five stars, of which as many shine as the rating says. A half one shines up to its middle. */
export function Stars({ rating, size }: Props) {
  const shine = useAnimatedStyle(() => ({
    width: `${(Math.min(Math.max(Math.floor(rating.value * 2) / 2, 0), MAX_STARS) / MAX_STARS) * 100}%`,
  }));
  return (
    <View>
      <Row star={emptyStar} size={size} />
      <Animated.View style={[styles.shining, shine]}>
        <Row star={filledStar} size={size} />
      </Animated.View>
    </View>
  );
}

const Row = ({ star, size }: { star: string; size: number }) => (
  <View style={[styles.row, { width: MAX_STARS * (size + 2 * MARGIN) }]}>
    {Array.from({ length: MAX_STARS }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a star is nothing but its place in the row.
      <SvgXml key={index} xml={star} width={size} height={size} style={styles.star} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  star: { marginHorizontal: MARGIN },
  shining: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
});
