import type { ComponentProps, ReactNode } from 'react';
import {
  type AccessibilityRole,
  type GestureResponderEvent,
  type Insets,
  type LayoutChangeEvent,
  Platform,
  Pressable,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, {
  type AnimatedStyle,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { androidHapticsEnabled } from '../../core/remoteConfig/values';
import { impact } from '../../native/haptics';

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);
const SPRING = { mass: 1, stiffness: 1000, damping: 100 };
const PRESSED = 0.94;

type PressHandler = (event: GestureResponderEvent) => void;

export interface HapticPressableProps {
  onPress?: PressHandler;
  onLongPress?: PressHandler;
  onPressIn?: PressHandler;
  onPressOut?: PressHandler;
  delayLongPress?: number;
  disabled?: boolean;
  /** A heavy tap on press and long press, while the remote switch for haptics is on. */
  withHapticFeedback?: boolean;
  /** On a press the content is back at full size at once, for controls that are replaced by their press. */
  resetAnimationOnPress?: boolean;
  disableScaleAnimation?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Laid over the press animation; an opacity or transform given here takes its place. */
  animatedStyle?: AnimatedStyle<ViewStyle>;
  hitSlop?: number | Insets;
  layout?: ComponentProps<typeof Animated.View>['layout'];
  onLayout?: (event: LayoutChangeEvent) => void;
  accessibilityRole?: AccessibilityRole;
  accessibilityLabel?: string;
  tabIndex?: 0 | -1;
  'aria-busy'?: boolean;
  'aria-checked'?: boolean;
  'aria-selected'?: boolean;
  'aria-expanded'?: boolean;
  testID?: string;
  children?: ReactNode;
}

/** The app's touch control: dims and shrinks under the finger and springs back. */
export function HapticPressable({
  onPress,
  onLongPress,
  onPressIn,
  onPressOut,
  disabled = false,
  withHapticFeedback = false,
  resetAnimationOnPress = false,
  disableScaleAnimation = false,
  style,
  animatedStyle,
  accessibilityRole = onPress ? 'button' : undefined,
  hitSlop,
  children,
  ...pressable
}: HapticPressableProps) {
  const unpressed = useSharedValue(1);
  const dims = !animates(animatedStyle, 'opacity');
  const shrinks = !disableScaleAnimation && !animates(animatedStyle, 'transform');
  const pressStyle = useAnimatedStyle(
    () => ({
      ...(dims && { opacity: unpressed.value }),
      ...(shrinks && { transform: [{ scale: unpressed.value }] }),
    }),
    [dims, shrinks],
  );

  const answer = (handler: PressHandler) => (event: GestureResponderEvent) => {
    if (withHapticFeedback && androidHapticsEnabled()) impact('heavy');
    handler(event);
  };
  const reset = () => {
    if (resetAnimationOnPress) unpressed.value = 1;
  };

  return (
    <AnimatedPressable
      {...pressable}
      hitSlop={hitSlop}
      accessibilityRole={accessibilityRole}
      disabled={disabled}
      onPressIn={(event) => {
        unpressed.value = withSpring(PRESSED, SPRING);
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        unpressed.value = withSpring(1, SPRING);
        onPressOut?.(event);
      }}
      onPress={(event) => {
        reset();
        if (onPress) answer(onPress)(event);
      }}
      onLongPress={
        onLongPress &&
        ((event) => {
          reset();
          answer(onLongPress)(event);
        })
      }
      style={[style, pressStyle, animatedStyle]}
    >
      {Platform.OS === 'web' && hitSlop && <TouchMargin width={hitSlop} />}
      {children}
    </AnimatedPressable>
  );
}

/** Browsers know no `hitSlop`, but a part of the control that reaches beyond its edges does the same. */
function TouchMargin({ width }: { width: number | Insets }) {
  const {
    top = 0,
    right = 0,
    bottom = 0,
    left = 0,
  } = typeof width === 'number' ? { top: width, right: width, bottom: width, left: width } : width;
  return <View style={{ position: 'absolute', top: -top, right: -right, bottom: -bottom, left: -left }} />;
}

/**
 * Two animated styles that write one property overtake each other frame by frame, whatever their
 * order in the list, so the press animation leaves alone what the caller animates.
 */
function animates(style: AnimatedStyle<ViewStyle> | undefined, property: 'opacity' | 'transform') {
  if (!style) return false;
  const first = 'initial' in style ? (style.initial as { value: object }).value : style;
  return property in first;
}
