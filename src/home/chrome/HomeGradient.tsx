/*
 * Paints the camera theme's gradient behind the page and fades it in two directions. The sideways
 * fade is a React Native Animated value and the downward one a Reanimated style, so each sits on a
 * view of its own, and the nested opacities multiply. The gradient itself has a fixed opacity of
 * 0.5, which is the most that ever shows.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useAtomValue } from 'jotai';
import { useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import Reanimated, { useAnimatedStyle } from 'react-native-reanimated';
import { horizontalScrollOffsetAtom, verticalScrollOffsetAtom } from '../../navigation/pagerAtoms';
import { useCameraThemeProps } from '../../ui/cameraThemes';
import { useDimensions } from '../../ui/useDimensions';

const HOME_GRADIENT_OPACITY = 0.5;

/** The selected camera theme behind the camera page; gone on every other page. */
export function HomeGradient({ middleTabVisibility }: { middleTabVisibility: Animated.Value }) {
  const { colors, startPoint, endPoint } = useCameraThemeProps().backgroundGradient;
  const position = useAtomValue(horizontalScrollOffsetAtom);
  const verticalOffset = useAtomValue(verticalScrollOffsetAtom);
  const { appHeight } = useDimensions();

  // Memoised so that the Animated nodes aren't built anew on each render. Without a pager
  // position, the tab's visibility decides alone. Clamping keeps a swipe past the outer tabs from
  // giving a negative opacity.
  const onHome = useMemo(() => {
    if (!position) return middleTabVisibility;
    const near = position.interpolate({
      inputRange: [0, 1, 2],
      outputRange: [0, 1, 0],
      extrapolate: 'clamp',
    });
    return Animated.multiply(near, middleTabVisibility);
  }, [position, middleTabVisibility]);
  // With a height of 800, an offset of 200 gives 0.75, and 800 or more gives 0. A missing offset
  // counts as 0, thus full opacity.
  const onCamera = useAnimatedStyle(() => ({
    opacity: Math.min(Math.max(1 - (verticalOffset?.value ?? 0) / appHeight, 0), 1),
  }));

  return (
    <Animated.View pointerEvents="none" style={[styles.layer, { opacity: onHome }]}>
      <Reanimated.View style={[styles.fill, onCamera]}>
        <LinearGradient colors={colors} start={startPoint} end={endPoint} style={styles.gradient} />
      </Reanimated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  layer: { ...StyleSheet.absoluteFill, zIndex: -1 },
  gradient: { ...StyleSheet.absoluteFill, opacity: HOME_GRADIENT_OPACITY },
});
