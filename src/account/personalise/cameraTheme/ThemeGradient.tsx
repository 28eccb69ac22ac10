/*
 * Paints a theme's gradient across its whole parent, using the theme's own colours and end points.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { CameraThemeGradient } from '../../../ui/cameraThemes';

interface Props {
  gradient: CameraThemeGradient;
  /**
   * Applied after the absolute fill, so it can override the edges.
   */
  style?: StyleProp<ViewStyle>;
}

/** Fills its parent with colours of a camera theme. */
export const ThemeGradient = ({ gradient, style }: Props) => (
  <LinearGradient
    colors={gradient.colors}
    start={gradient.startPoint}
    end={gradient.endPoint}
    style={[StyleSheet.absoluteFill, style]}
  />
);
