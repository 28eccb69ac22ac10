/*
 * Draws a button as a pill around its label, or as a circle without one, with an optional icon on
 * either side and a spinner. Names of colours and sizes are looked up in the tables below, and the
 * small helpers decide what a missing name or an override means. `BrivetButton` brings these
 * together for the pressable, the icons and the spinner, while `BrivetButtonText` works out its
 * colour from the same props. `disabled` swaps colours and press handlers; `loading` stops presses
 * and hides the content beneath the spinner.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';
import { colors } from '../colors';
import { HapticPressable, type HapticPressableProps } from './HapticPressable';
import { type BrivetButtonSize, iconSize as defaultIconSize } from './iconSize';
import { useButtonBackground } from './useButtonBackground';

const backgroundColors = {
  gold: '#ffb703',
  yellow: '#ffb703',
  white: '#fff',
  white10: colors.WHITE10,
  white20: colors.WHITE20,
  black20: colors.BLACK20,
  black40: colors.BLACK40,
  dark: colors.WHITE05,
  gray: colors.WHITE12,
  darkGray: colors.DARK_GRAY,
  red: colors.RED,
  clear: 'transparent',
};

const textColors = {
  dark: colors.BRIVET_SECONDARY,
  white: '#fff',
  red: '#FF4343',
  mediumGray: colors.WHITE90,
  lightGray: colors.WHITE70,
  extraLightGray: colors.WHITE60,
};

/**
 * `diameter` counts only without a label, the paddings and `imageMargin` only with one. A label's
 * line is 18 high at the normal letter size, so a large button with a label is 18 + 2 * 20 = 58
 * high, unless an icon is taller, and its circle 46.
 */
const SIZES = {
  small: { diameter: 40, horizontalPadding: 12, verticalPadding: 10, imageMargin: 1.5 },
  medium: { diameter: 43, horizontalPadding: 18, verticalPadding: 14, imageMargin: 2 },
  large: { diameter: 46, horizontalPadding: 20, verticalPadding: 20, imageMargin: 2.5 },
};

export type { BrivetButtonSize };
export type BrivetButtonColor = keyof typeof backgroundColors;
export type BrivetButtonTextColor = keyof typeof textColors;

/**
 * The fallback is for a missing name only; `clear` is a name too and gives transparent.
 */
export const colorMapOrDefault = (name: BrivetButtonColor | undefined, fallback: string) =>
  name ? backgroundColors[name] : fallback;

/**
 * Without a name the text is transparent but still takes its room, so a button with a label has to
 * name its `textColor` to be readable.
 */
export const textColorHex = (name: BrivetButtonTextColor | undefined) =>
  name ? textColors[name] : 'transparent';

/** Without a label a button is a circle; with one, its label and paddings give its size. */
export const diameter = (size: BrivetButtonSize, children: ReactNode) =>
  children ? undefined : SIZES[size].diameter;

/**
 * A circle gets no padding, as its diameter is fixed. An override of 0 counts as none and leaves
 * the padding of the size.
 */
export const horizontalPadding = (size: BrivetButtonSize, children: ReactNode, override?: number) =>
  children ? override || SIZES[size].horizontalPadding : undefined;

export const verticalPadding = (size: BrivetButtonSize, children: ReactNode, override?: number) =>
  children ? override || SIZES[size].verticalPadding : undefined;

export const imageMargin = (size: BrivetButtonSize) => SIZES[size].imageMargin;

/**
 * A given side makes the icon's box square; otherwise the button's size decides.
 */
const iconSize = (size: BrivetButtonSize, side?: number) =>
  side ? { height: side, width: side } : defaultIconSize(size);

/**
 * The space between icon and label: 7 unless an offset is given, and none in a circle. An offset
 * of 0 counts as none given.
 */
const spacingBetweenItems = (offset: number | undefined, children: ReactNode) => offset || (children ? 7 : 0);

interface BrivetButtonProps
  extends Pick<
    HapticPressableProps,
    | 'onPress'
    | 'onPressIn'
    | 'onPressOut'
    | 'resetAnimationOnPress'
    | 'layout'
    | 'accessibilityLabel'
    | 'testID'
  > {
  size: BrivetButtonSize;
  children?: ReactNode;
  /** Places the content as it is, for content that is more than a label. */
  disableTextWrapper?: boolean;
  backgroundColor?: BrivetButtonColor;
  /**
   * `colors.DISABLED` unless given. The normal background is not kept.
   */
  disabledBackgroundColor?: BrivetButtonColor;
  textColor?: BrivetButtonTextColor;
  disabledTextColor?: BrivetButtonTextColor;
  svgLeft?: string;
  svgRight?: string;
  /**
   * For the left icon only; the right one keeps the size its own markup gives.
   */
  svgDiameter?: number;
  svgOffset?: number;
  /**
   * Colours the outlines of the left icon as well, for drawings made of strokes rather than filled
   * shapes.
   */
  svgSetStroke?: boolean;
  verticalPadding?: number;
  horizontalPadding?: number;
  /**
   * Stops all presses, those for `onDisabledPress` too.
   */
  loading?: boolean;
  fullWidth?: boolean;
  disabled?: boolean;
  /** While given, a disabled button still answers touches. */
  onDisabledPress?: HapticPressableProps['onPress'];
  /** Places the button; its size, shape and colour are its own. */
  style?: StyleProp<ViewStyle>;
}

export function BrivetButton(props: BrivetButtonProps) {
  const { size, children, svgLeft, svgRight, svgDiameter, loading = false, disabled = false } = props;
  const background = colorMapOrDefault(props.backgroundColor, 'transparent');
  const backgroundStyle = useButtonBackground(
    disabled,
    background,
    colorMapOrDefault(props.disabledBackgroundColor, colors.DISABLED),
  );
  const textColor = textColorHex(props.textColor);
  // The spinner keeps `textColor` even on a disabled button; only icons and label change colour.
  const iconColor = disabled ? disabledColor(props.disabledTextColor) : textColor;
  // Beside a label the margin lifts the icon by half its height, since the row centres icon and
  // margin together: 1.25 for a large button.
  const iconStyle = { marginBottom: children ? imageMargin(size) : 0 };
  const gap = <View style={{ width: spacingBetweenItems(props.svgOffset, children) }} />;

  // The caller's style comes first, so that the button's own rules win over it. An `alignSelf`
  // from outside therefore gives way to the centring of `container`, which only `fullWidth` turns
  // into stretching. A disabled button with `onDisabledPress` stays pressable but doesn't pass on
  // `onPressIn` and `onPressOut`.
  return (
    <HapticPressable
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel}
      testID={props.testID}
      aria-busy={loading}
      disabled={loading || (disabled && !props.onDisabledPress)}
      onPress={disabled ? props.onDisabledPress : props.onPress}
      onPressIn={disabled ? undefined : props.onPressIn}
      onPressOut={disabled ? undefined : props.onPressOut}
      resetAnimationOnPress={props.resetAnimationOnPress}
      layout={props.layout}
      style={[
        props.style,
        styles.container,
        props.fullWidth && styles.fullWidth,
        !disabled && props.backgroundColor === 'gold' && styles.elevationStyle,
        {
          height: diameter(size, children),
          width: diameter(size, children),
          paddingVertical: verticalPadding(size, children, props.verticalPadding),
          paddingHorizontal: horizontalPadding(size, children, props.horizontalPadding),
        },
      ]}
      animatedStyle={backgroundStyle}
    >
      <ButtonSpinner size={size} color={textColor} loading={loading} />
      <View style={[styles.body, props.fullWidth && styles.fullWidthBody, { opacity: loading ? 0 : 1 }]}>
        {svgLeft && (
          <>
            <SvgXml
              xml={svgLeft}
              {...iconSize(size, svgDiameter)}
              fill={iconColor}
              {...(props.svgSetStroke && { stroke: iconColor })}
              style={iconStyle}
            />
            {gap}
          </>
        )}
        {props.disableTextWrapper ? children : <BrivetButtonText {...props} />}
        {svgRight && (
          <>
            {gap}
            <SvgXml xml={svgRight} fill={iconColor} style={iconStyle} />
          </>
        )}
      </View>
    </HapticPressable>
  );
}

type BrivetButtonTextProps = Pick<
  BrivetButtonProps,
  'textColor' | 'disabled' | 'disabledTextColor' | 'children'
>;

/**
 * Keeps to one line. It stands apart from the button so that content placed with
 * `disableTextWrapper` can still use the same label.
 */
export function BrivetButtonText({
  textColor,
  disabled,
  disabledTextColor,
  children,
}: BrivetButtonTextProps) {
  const color = disabled ? disabledColor(disabledTextColor) : textColorHex(textColor);
  return (
    <Text numberOfLines={1} style={[styles.text, { color }]}>
      {children}
    </Text>
  );
}

/** Colour of a disabled button's label and icons. */
export const disabledColor = (name: BrivetButtonTextColor | undefined) =>
  name ? textColorHex(name) : styles.disabledText.color;

interface ButtonSpinnerProps {
  size: BrivetButtonSize;
  color: string;
  loading: boolean;
}

/** Always laid out and shown by opacity alone, so that a button keeps its size while it loads. */
export function ButtonSpinner({ size, color, loading }: ButtonSpinnerProps) {
  // Its absolute position keeps it from pushing the label aside. The animation itself runs only
  // while loading.
  return (
    <View aria-hidden style={[styles.activityIndicator, { opacity: loading ? 1 : 0 }]}>
      <ActivityIndicator animating={loading} size={size === 'large' ? 'large' : 'small'} color={color} />
    </View>
  );
}

/**
 * `disabledText` is never applied as a style here; `disabledColor` reads its colour for labels and
 * icons without a name of their own.
 */
export const styles = StyleSheet.create({
  activityIndicator: { alignSelf: 'center', position: 'absolute' },
  // Shrinks with its label, so that a long one ends in an ellipsis inside the button.
  body: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center', flexShrink: 1 },
  container: {
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: 1000,
    flexDirection: 'row',
    justifyContent: 'center',
    maxWidth: '100%',
  },
  disabledText: { color: colors.WHITE20 },
  elevationStyle: { boxShadow: '0px 4px 16px rgba(255, 183, 3, 0.3)' },
  fullWidth: { alignSelf: 'stretch' },
  fullWidthBody: { flex: 1 },
  text: {
    flexShrink: 1,
    fontFamily: 'ProximaSoftBold',
    fontSize: 18,
    letterSpacing: 0,
    lineHeight: 18,
    // A line as high as its font cuts off the tails of "g" and "y"; the padding gives them room
    // and the margin takes that room back from the layout.
    paddingVertical: 4,
    marginVertical: -4,
  },
});
