/*
 * Shows one of three views in the same circle: the pressable send icon, a spinner or a check mark.
 * The caller owns the state through its flags, with `sent` outranking `loading`; the component
 * itself only animates the changes. At an app height of 800 the circle is 96 wide and the send
 * icon 40.
 */
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { t } from '../../i18n/t';
import { colors } from '../colors';
import { checkMark } from '../icons/icons';
import { BrivetVectorDrawable } from '../icons/VectorDrawable';
import { useDimensions } from '../useDimensions';
import { HapticPressable, type HapticPressableProps } from './HapticPressable';

interface Props extends Pick<HapticPressableProps, 'onPress'> {
  /**
   * Affects only the colours here; `onPress` is handed on either way.
   */
  enabled: boolean;
  loading: boolean;
  sent: boolean;
}

/** A round button that sends, shows that it is sending, and then that it has sent. */
export function SendButton({ onPress, enabled, loading, sent }: Props) {
  const { appHeight } = useDimensions();
  const circle = [styles.circle, { width: appHeight * 0.12, height: appHeight * 0.12 }];
  const glyphSize = appHeight * 0.05;

  // Drives the alpha of the grey background, from 0.5 at 0 to 1 at 1. The spinner's circle uses
  // the same style, so a fade under way continues when loading begins.
  const strength = useSharedValue(enabled ? 1 : 0);
  useEffect(() => {
    strength.value = withTiming(enabled ? 1 : 0, { duration: 400 });
  }, [strength, enabled]);
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(
      strength.value,
      [0, 1],
      ['rgba(80, 80, 80, 0.5)', 'rgba(80, 80, 80, 1)'],
    ),
  }));

  const markScale = useSharedValue(0);
  useEffect(() => {
    // Jumps to 0.7 so that the mark pops in from there instead of growing from nothing. With so
    // little damping for its stiffness, the spring overshoots 1 before it settles. Clearing `sent`
    // puts the scale back to 0 for the next time.
    markScale.value = sent ? 0.7 : 0;
    if (sent) markScale.value = withSpring(1, { mass: 1, damping: 6, stiffness: 200 });
  }, [markScale, sent]);
  const markStyle = useAnimatedStyle(() => ({ transform: [{ scale: markScale.value }] }));

  // The returns start only here because React needs every hook above to run on each render, in the
  // same order.
  if (sent) {
    return (
      <View role="img" aria-label={t('sent')} style={[circle, styles.sent]}>
        <Animated.View style={markStyle}>
          <SvgXml xml={checkMark} width={27} height={25.2} fill={colors.BACKGROUND} />
        </Animated.View>
      </View>
    );
  }
  // A plain view without a handler, so a second tap while sending does nothing.
  if (loading) {
    return (
      <Animated.View style={[circle, background]}>
        <ActivityIndicator size="large" color="white" />
      </Animated.View>
    );
  }
  return (
    <HapticPressable
      onPress={onPress}
      accessibilityLabel={t('send')}
      style={circle}
      animatedStyle={background}
    >
      <BrivetVectorDrawable
        resourceName="ic_send"
        style={{ width: glyphSize, height: glyphSize, tintColor: enabled ? 'white' : colors.WHITE40 }}
      />
    </HapticPressable>
  );
}

const styles = StyleSheet.create({
  circle: { borderRadius: 100, alignItems: 'center', justifyContent: 'center' },
  sent: { backgroundColor: colors.YELLOW },
});
