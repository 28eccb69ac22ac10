/*
 * Gives a pressable the platform's ripple on Android and a lighter background on the web.
 * `PRESSED` is false elsewhere, and a style list ignores false.
 */
import { Platform, Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '../colors';

interface RipplePressableProps extends Omit<PressableProps, 'android_ripple' | 'style'> {
  style?: StyleProp<ViewStyle>;
}

/**
 * `foreground` draws the ripple over the children, and `borderless: false` keeps it within the
 * view's bounds.
 */
const RIPPLE = { foreground: true, borderless: false, color: colors.WHITE20, radius: 350 };

// Browsers know no ripple, so the whole surface lights up there.
const PRESSED = Platform.OS === 'web' && { backgroundColor: colors.WHITE10 };

export function RipplePressable({ style, ...pressable }: RipplePressableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...pressable}
      style={({ pressed }) => [style, pressed && PRESSED]}
      android_ripple={RIPPLE}
    />
  );
}
