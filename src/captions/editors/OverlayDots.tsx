/*
 * Draws a row of dots that slides under a clipped window as the carousel is swiped. Both the row's
 * shift and the looks of each dot are worked out from the same shared scroll position, so they
 * move together without rendering again.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import { useDimensions } from '../../ui/useDimensions';
import { getDotLooks, getWindowCenter } from './dotLooks';

interface Props {
  totalOverlays: number;
  /** The carousel's position, in pages. */
  overlayScrollProgress: SharedValue<number>;
}

/** Shows how many captions there are and which one is in view; a long row passes by behind a window. */
export function OverlayDots({ totalOverlays, overlayScrollProgress }: Props) {
  const { appHeight } = useDimensions();
  const size = 0.009 * appHeight;
  const margin = 0.006 * appHeight;
  // The row is laid out centred, so its middle dot, (totalOverlays - 1) / 2, is in the middle of
  // the window before any shift. With 9 dots and a center of 6 the row moves by 4 - 6 = -2 steps,
  // which puts dot 6 there. A step is a dot and the gap after it.
  const position = useAnimatedStyle(() => {
    const center = getWindowCenter(overlayScrollProgress.value, totalOverlays);
    return { transform: [{ translateX: ((totalOverlays - 1) / 2 - center) * (size + 2 * margin) }] };
  });
  return (
    <View style={styles.window}>
      <Animated.View style={[styles.row, { gap: 2 * margin, paddingVertical: 0.015 * appHeight }, position]}>
        {Array.from({ length: totalOverlays }, (_, index) => (
          <OverlayDot
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its place in the row.
            key={index}
            {...{ index, size, totalOverlays, overlayScrollProgress }}
          />
        ))}
      </Animated.View>
    </View>
  );
}

function OverlayDot({
  index,
  size,
  totalOverlays,
  overlayScrollProgress,
}: Props & { index: number; size: number }) {
  // Scaling leaves the dot's place in the layout alone, so the steps that the row moves by stay
  // equal.
  const looks = useAnimatedStyle(() => {
    const { scale, opacity } = getDotLooks(index, overlayScrollProgress.value, totalOverlays);
    return { opacity, transform: [{ scale }] };
  });
  return <Animated.View style={[styles.dot, { width: size, height: size }, looks]} />;
}

const styles = StyleSheet.create({
  window: { alignItems: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row' },
  dot: { borderRadius: 100, backgroundColor: colors.WHITE },
});
