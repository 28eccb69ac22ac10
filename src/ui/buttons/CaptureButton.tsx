/*
 * Draws a shutter control that scales with the app's height: at 800 the side is 96 and both
 * borders are 4.4. The inner border has the background colour and so shows as a gap between ring
 * and disc.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../i18n/t';
import { colors } from '../colors';
import { useDimensions } from '../useDimensions';
import { HapticPressable, type HapticPressableProps } from './HapticPressable';

/** A round shutter: a white disc in a golden ring. */
export function CaptureButton({ onPress }: Pick<HapticPressableProps, 'onPress'>) {
  const { appHeight } = useDimensions();
  const side = appHeight * 0.12;
  const borderWidth = appHeight * 0.0055;
  return (
    <HapticPressable
      onPress={onPress}
      accessibilityLabel={t('take_a_photo')}
      style={[styles.ring, { width: side, height: side, borderWidth }]}
    >
      <View style={[styles.disc, { borderWidth }]} />
    </HapticPressable>
  );
}

/**
 * A radius of 100 makes a full circle for sides up to 200.
 */
const styles = StyleSheet.create({
  ring: { borderRadius: 100, borderColor: colors.YELLOW },
  disc: { flex: 1, borderRadius: 100, borderColor: colors.BACKGROUND, backgroundColor: '#fff' },
});
