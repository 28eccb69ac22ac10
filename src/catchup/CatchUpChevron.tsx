/*
 * Draws the arrow button that closes the pile of cards, and moves and fades it along with them. It
 * only reads the shared values of the motion: a press goes to the parent, which starts the
 * animation that then carries this button away too.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { SvgXml } from 'react-native-svg';
import { t } from '../i18n/t';
import { HapticPressable } from '../ui/buttons/HapticPressable';
import { colors } from '../ui/colors';
import { singleArrow } from '../ui/icons/icons';
import { CHEVRON_HEIGHT, CHEVRON_TOP_SPACING } from './cards/geometry';
import { SUNK_SCALE, SUNK_TRAVEL } from './cards/sinking';
import type { CardMotion } from './cards/useCardMotion';

interface Props {
  motion: CardMotion;
  /** Hides it while somebody writes. */
  replyBylineFade: SharedValue<number>;
  cardSize: number;
  disabled: boolean;
  onPress: () => void;
}

/** Puts all cards away, and sinks with them. */
export function CatchUpChevron({ motion, replyBylineFade, cardSize, disabled, onPress }: Props) {
  const { exit, dismissProgress, chromeAlpha } = motion;
  // The three factors are multiplied, so any one at zero hides the button. With `exit` at 0 it
  // rests in place at full size; at 1 it has moved by `cardSize * SUNK_TRAVEL` and shrunk to
  // `SUNK_SCALE`, and at 0.5 it is halfway in both.
  const sinking = useAnimatedStyle(() => ({
    opacity: replyBylineFade.value * (1 - dismissProgress.value) * chromeAlpha.value,
    transform: [
      { translateY: exit.value * cardSize * SUNK_TRAVEL },
      { scale: 1 - exit.value * (1 - SUNK_SCALE) },
    ],
  }));
  return (
    <Animated.View pointerEvents="box-none" style={[styles.row, sinking]}>
      <HapticPressable
        disabled={disabled}
        onPress={onPress}
        accessibilityLabel={t('dismiss')}
        style={styles.button}
      >
        <ChevronGlyph />
      </HapticPressable>
    </Animated.View>
  );
}

export const ChevronGlyph = () => (
  <View style={styles.glyph}>
    <SvgXml aria-hidden xml={singleArrow} width={33.79} height={33.79} fill={colors.WHITE70} />
  </View>
);

/**
 * The glyph's box is square, so the quarter turn covers the same area.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', marginTop: CHEVRON_TOP_SPACING },
  button: { width: 72, height: CHEVRON_HEIGHT, alignItems: 'center' },
  glyph: {
    width: CHEVRON_HEIGHT,
    height: CHEVRON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    transform: [{ rotate: '90deg' }],
  },
});
