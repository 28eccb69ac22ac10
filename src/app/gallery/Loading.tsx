/*
 * Shows what people see while something loads, namely spinners and shimmering placeholders, and
 * also a gradient cut to the shape of an icon and of a text. Everything is fixed, without state.
 */
import { StyleSheet, View } from 'react-native';
import { BrivetSpinner } from '../../ui/BrivetSpinner';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import LinearGradientMask from '../../ui/LinearGradientMask';
import { Shimmer } from '../../ui/Shimmer';
import { BrivetText } from '../../ui/text/BrivetText';
import { Section } from './Section';

/**
 * Runs straight down, as x is the same at both ends, and reaches its last colour at 0.6867 of the
 * height. On a shape 68 high that is at about 47, and the rest below is plain gold.
 */
const gold = {
  colors: ['#FFEAB5', colors.GOLD_PRIMARY],
  start: { x: 0.5, y: 0 },
  end: { x: 0.5, y: 0.6867 },
} as const;

export function Loading() {
  return (
    <>
      <Section title="Spinners">
        <BrivetSpinner />
        <BrivetSpinner size={18} />
        <BrivetVectorDrawable
          resourceName="img_capture_spinner"
          style={{ width: 90, height: 90, tintColor: colors.YELLOW }}
        />
      </Section>
      <Section title="Placeholders">
        <View style={styles.avatar}>
          <Shimmer />
        </View>
        <View style={styles.block}>
          <Shimmer />
        </View>
      </Section>
      <Section title="Gradient in a shape">
        <LinearGradientMask {...gold}>
          <BrivetVectorDrawable resourceName="ic_heart" style={{ width: 72, height: 68 }} />
        </LinearGradientMask>
        <LinearGradientMask {...gold}>
          <BrivetText variant="largeTitle" weight={700}>
            1,024 days
          </BrivetText>
        </LinearGradientMask>
      </Section>
    </>
  );
}

/**
 * The shimmer gets no size or shape of its own, so these boxes provide both. Without the hidden
 * overflow it would cover the rounded corners; a radius of 28 on a square of 56 gives a circle.
 */
const styles = StyleSheet.create({
  avatar: { width: 56, height: 56, borderRadius: 28, overflow: 'hidden', backgroundColor: colors.WHITE10 },
  block: { width: 240, height: 50, borderRadius: 10, overflow: 'hidden', backgroundColor: colors.WHITE10 },
});
