/*
 * Draws the hint twice: an invisible copy gives the view its size, and a second one serves as the
 * mask for a dim base colour with a moving gradient over it. The masked layer fills its parent
 * absolutely and so adds no size itself, which is why the first copy has to stay. The measured
 * width sets both the size of the glint and its way.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { MaskedView } from '../../native/MaskedView';
import { colors } from '../../ui/colors';
import { touchApp } from '../../ui/icons/icons';
import { BrivetText } from '../../ui/text/BrivetText';
import { getLineHeight } from '../../ui/text/textMetrics';

const SWEEP = { duration: 2500, easing: Easing.inOut(Easing.ease) };
const GLINT = ['transparent', 'rgba(255, 228, 158, 0.8)', 'transparent'] as const;

/** A hint that a glint of light crosses again and again. */
export function ShimmerSubtitle({ text }: { text: string }) {
  // 0 until the first layout, and the glint has no width until then. A new width changes its path
  // but doesn't start the sweep anew.
  const [width, setWidth] = useState(0);
  const sweep = useSharedValue(0);
  useEffect(() => {
    // Without the reversing flag each round starts again at 0. The jump back isn't seen, as the
    // glint is outside the text at both ends.
    sweep.value = withRepeat(withTiming(1, SWEEP), -1);
    return () => cancelAnimation(sweep);
  }, [sweep]);
  // For a width of 200 the glint is 100 wide and goes from -100, just off the left edge, to 200,
  // just off the right. Halfway it is at 50, in the middle.
  const glint = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(sweep.value, [0, 1], [-width / 2, width]) }],
  }));
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.size}>
        <Hint text={text} />
      </View>
      <MaskedView aria-hidden style={StyleSheet.absoluteFill} maskElement={<Hint text={text} />}>
        <View style={[StyleSheet.absoluteFill, styles.base]} />
        <Animated.View style={[styles.glint, { width: width / 2 }, glint]}>
          <LinearGradient
            colors={GLINT}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
      </MaskedView>
    </View>
  );
}

/**
 * Used for the size and for the mask alike, so the two can't drift apart.
 */
const Hint = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <SvgXml xml={touchApp} width={20} height={20} fill={colors.WHITE} style={styles.finger} />
    <BrivetText variant="body" weight={600} fontSize={20} lineHeight={getLineHeight(20)}>
      {text}
    </BrivetText>
  </View>
);

const styles = StyleSheet.create({
  size: { opacity: 0 },
  base: { backgroundColor: colors.WHITE40 },
  glint: { position: 'absolute', top: 0, bottom: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  finger: { transform: [{ translateY: 2 }] },
});
