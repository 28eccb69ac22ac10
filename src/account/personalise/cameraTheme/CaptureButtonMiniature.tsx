/*
 * Draws a small shutter button from three concentric discs: a gradient ring, a tinted gap over
 * black and a white centre. Every diameter is a multiple of `baseSize`, so the proportions hold at
 * each size.
 */
import { StyleSheet, View } from 'react-native';
import type { CameraThemeProps } from '../../../ui/cameraThemes';
import { colors } from '../../../ui/colors';
import { ThemeGradient } from './ThemeGradient';

interface Props {
  /** A ninth of the button's diameter. */
  baseSize: number;
  theme: CameraThemeProps;
}

/**
 * Half the diameter as radius makes a circle. With a `baseSize` of 10 the discs measure 90, 80 and
 * 72, which leaves a ring of 5 and a gap of 4.
 */
const disc = (diameter: number) => ({ width: diameter, height: diameter, borderRadius: diameter / 2 });

/** The camera's shutter in the colours of a theme. */
export const CaptureButtonMiniature = ({ baseSize, theme }: Props) => (
  <View style={[styles.disc, disc(9 * baseSize)]}>
    <ThemeGradient gradient={theme.captureButtonBorderGradient} />
    <View style={[styles.disc, styles.gap, disc(8 * baseSize)]}>
      <View style={[styles.tint, { backgroundColor: theme.passthroughCircleColor }]} />
      <View style={[styles.centre, disc(7.2 * baseSize)]} />
    </View>
  </View>
);

/**
 * `overflow: 'hidden'` cuts the square gradient and tint to the round shape of their disc.
 */
const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  gap: { backgroundColor: colors.BLACK },
  tint: { ...StyleSheet.absoluteFill, opacity: 0.9 },
  centre: { backgroundColor: colors.WHITE },
});
