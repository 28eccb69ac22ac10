/*
 * Shows a countdown of three numbers on a black layer and then fades the layer away. One set of
 * timers in the parent decides which number is shown and when the end begins, while each number
 * animates itself. The end comes in two steps: the first callback fires as the fade starts, the
 * second when it has finished.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { impact } from '../../native/haptics';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';

/** When each of the last two numbers comes, and when the last one goes, in milliseconds. */
const TWO = 1000;
const ONE = 2000;
/**
 * The last number has 700 ms, and with the fade of 300 ms the whole countdown takes about three
 * seconds.
 */
const END = 2700;
const HAPTIC_DELAY = 200;
const FADE = { duration: 300 };

interface Props {
  /** The film may begin below. */
  onFadeOut: () => void;
  onComplete: () => void;
}

/** Three, two, one. It runs once, so keep both callbacks the same. */
export function RewindCountdownView({ onFadeOut, onComplete }: Props) {
  const [digit, setDigit] = useState(3);
  const [isLeaving, setLeaving] = useState(false);
  const opacity = useSharedValue(1);
  useEffect(() => {
    const timers = [
      setTimeout(() => setDigit(2), TWO),
      setTimeout(() => setDigit(1), ONE),
      setTimeout(() => {
        // Called before the fade, so that what lies below is already there when the layer turns
        // transparent.
        onFadeOut();
        setLeaving(true);
        // The callback runs on the UI thread and has to be sent back to the JS thread. An
        // interrupted fade does not count as the end.
        opacity.value = withTiming(0, FADE, (finished) => {
          if (finished) scheduleOnRN(onComplete);
        });
      }, END),
    ];
    return () => timers.forEach(clearTimeout);
  }, [onFadeOut, onComplete, opacity]);
  const layer = useAnimatedStyle(() => ({ opacity: opacity.value }));
  // The key mounts a new component for each number; without it the entrance would run for the
  // three only.
  return (
    <Animated.View style={[styles.layer, layer]}>
      <Digit key={digit} digit={digit} isLeaving={isLeaving} />
    </Animated.View>
  );
}

/** Falls into the screen and lands with a thud. The last one goes on falling, out of sight. */
function Digit({ digit, isLeaving }: { digit: number; isLeaving: boolean }) {
  // Starts at three times its size and invisible, and shrinks to its normal size within 650 ms.
  const scale = useSharedValue(3);
  const opacity = useSharedValue(0);
  useEffect(() => {
    scale.value = withTiming(1, { duration: 650, easing: Easing.out(Easing.quad) });
    opacity.value = withTiming(0.8, { duration: 500 });
    // Comes before the fall is over, since easing out covers much of the way early: after 200 of
    // 650 ms it is about half done.
    const thud = setTimeout(() => androidHapticsEnabled() && impact('medium'), HAPTIC_DELAY);
    return () => clearTimeout(thud);
  }, [scale, opacity]);
  // Only the last number sees this change, as the others are unmounted before the end.
  useEffect(() => {
    if (!isLeaving) return;
    scale.value = withTiming(0.5, FADE);
    opacity.value = withTiming(0, FADE);
  }, [isLeaving, scale, opacity]);
  const fall = useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ scale: scale.value }] }));
  return (
    <Animated.View style={fall}>
      <BrivetText variant="largeTitle" weight={700} fontSize={150} lineHeight={150} style={styles.digit}>
        {digit}
      </BrivetText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK,
  },
  digit: { letterSpacing: 1.5 },
});
