/*
 * Shows a spinner on a blurred square with a loading text below, both springing into view once
 * when mounted.
 */
import { BlurView } from 'expo-blur';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { t } from '../../i18n/t';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';

/**
 * The damping is a little below the critical value of about 24.5 for this mass and stiffness, so
 * the column grows slightly past its full size before it settles.
 */
const SPRING = { mass: 1, stiffness: 150, damping: 20 };

/** While the film is made. */
export function RewindLoadingView() {
  const shown = useSharedValue(0);
  useEffect(() => {
    shown.value = withSpring(1, SPRING);
  }, [shown]);
  // The scale runs from 0.6 to 1 along with the opacity: halfway, at 0.5, it is 0.8.
  const popIn = useAnimatedStyle(() => ({
    opacity: shown.value,
    transform: [{ scale: 0.6 + 0.4 * shown.value }],
  }));
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.column, popIn]}>
        <View style={styles.square}>
          <BlurView intensity={60} tint="dark" style={StyleSheet.absoluteFill} />
          <ActivityIndicator size="large" color={colors.WHITE} />
        </View>
        <BrivetText variant="body" weight={700} fontSize={19} color="WHITE80">
          {t('loading')}
        </BrivetText>
      </Animated.View>
    </View>
  );
}

/**
 * The blur fills the square, and hiding the overflow gives it the round corners.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.BLACK80 },
  column: { alignItems: 'center', gap: 14 },
  square: {
    width: 84,
    height: 84,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    overflow: 'hidden',
  },
});
