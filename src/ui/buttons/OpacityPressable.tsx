/*
 * Dims its content to 0.3 while pressed. That opacity comes last and overrides one in `style`,
 * whereas the caller may replace the button role.
 */
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { normalizeViewStyle } from '../text/normalizeStyle';

interface OpacityPressableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>;
}

export function OpacityPressable({ style, ...pressable }: OpacityPressableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressable}
      style={({ pressed }) => [...normalizeViewStyle(style), { opacity: pressed ? 0.3 : 1 }]}
    />
  );
}
