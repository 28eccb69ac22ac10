/*
 * Renders a button on top of `HapticPressable`, with the styles and size helpers of
 * `BrivetButton`. `loading`, `success` and `disabled` together decide which handler answers a
 * touch, which colours apply and whether the content can be seen. The background is an animated
 * style, while label and icon change colour with the render itself. Spinner and check mark are
 * siblings of the content, which stays laid out at zero opacity while they show, so the button
 * does not lose the room its content takes.
 */
import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut, LinearTransition } from 'react-native-reanimated';
import { colors } from '../colors';
import { BrivetVectorDrawable, type VectorDrawableName } from '../icons/VectorDrawable';
import { SubjectContext } from '../subject';
import { normalizeTextStyle, normalizeViewStyle } from '../text/normalizeStyle';
import { TextWithEllipsis } from '../text/TextWithEllipsis';
import {
  type BrivetButtonColor,
  type BrivetButtonSize,
  type BrivetButtonTextColor,
  ButtonSpinner,
  styles as buttonStyles,
  colorMapOrDefault,
  diameter,
  disabledColor,
  horizontalPadding,
  textColorHex,
  verticalPadding,
} from './BrivetButton';
import { HapticPressable, type HapticPressableProps } from './HapticPressable';
import { iconSize } from './iconSize';
import { useButtonBackground } from './useButtonBackground';

export interface BrivetButtonV2Props
  extends Pick<
    HapticPressableProps,
    | 'onPress'
    | 'onPressIn'
    | 'onPressOut'
    | 'layout'
    | 'resetAnimationOnPress'
    | 'accessibilityRole'
    | 'accessibilityLabel'
    | 'testID'
  > {
  size: BrivetButtonSize;
  backgroundColor?: BrivetButtonColor;
  disabledBackgroundColor?: BrivetButtonColor;
  textColor?: BrivetButtonTextColor;
  disabledTextColor?: BrivetButtonTextColor;
  vectorDrawableLeft?: VectorDrawableName;
  /**
   * Sets width and height alike for the left icon and the check mark: 13.2 gives a square of 13.2,
   * where size `small` alone gives 12 wide by 13 high.
   */
  iconDiameter?: number;
  verticalPadding?: number;
  horizontalPadding?: number;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Comes after the button's own styles and so wins over its padding, width and height. A
   * background colour here loses to the animated one, which `HapticPressable` lays on top.
   */
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  fullWidth?: boolean;
  loading?: boolean;
  /** Shows a check mark in place of the content for as long as it is set. */
  success?: boolean;
  /**
   * Swaps `onPress` for `onDisabledPress` and drops `onPressIn` and `onPressOut`. Touches are shut
   * off altogether if no `onDisabledPress` is given, or while loading or successful.
   */
  disabled?: boolean;
  /** While given, a disabled button still answers touches. */
  onDisabledPress?: HapticPressableProps['onPress'];
  disableElevation?: boolean;
  /** Places the children as they are, for content that is more than a label. */
  disableTextWrapper?: boolean;
  /** Drawn beneath the content. */
  background?: ReactNode;
  children?: ReactNode;
}

export function BrivetButtonV2(props: BrivetButtonV2Props) {
  const { size, children, loading = false, success = false, disabled = false } = props;
  // The hook moves between these two colours over 250 ms when `disabled` changes. `loading` and
  // `success` play no part, so a busy button keeps its enabled colour unless `disabled` is set
  // too.
  const backgroundStyle = useButtonBackground(
    disabled,
    colorMapOrDefault(props.backgroundColor, 'transparent'),
    colorMapOrDefault(props.disabledBackgroundColor, colors.DISABLED),
  );
  // Shared by the left icon and the check mark, so both follow the label's colour rule. The
  // spinner does not: it keeps `textColor` even while disabled.
  const icon = {
    size,
    iconDiameter: props.iconDiameter,
    tintColor: disabled ? disabledColor(props.disabledTextColor) : textColorHex(props.textColor),
  };
  const subject = useContext(SubjectContext);
  // With a subject in context, the children `Add` and the subject `Ann` are announced as `Add:
  // Ann`; an explicit label takes the place of `Add`. Without a subject only an explicit label is
  // passed on.
  const label = props.accessibilityLabel ?? (subject && children);
  // Compares the colour's name, so no other colour gets the elevation style, and `gold` loses it
  // while disabled.
  const raised = !disabled && !props.disableElevation && props.backgroundColor === 'gold';

  return (
    <HapticPressable
      accessibilityRole={props.accessibilityRole ?? 'button'}
      accessibilityLabel={label && subject ? `${label}: ${subject}` : props.accessibilityLabel}
      testID={props.testID}
      aria-busy={loading}
      disabled={loading || success || (disabled && !props.onDisabledPress)}
      onPress={disabled ? props.onDisabledPress : props.onPress}
      onPressIn={disabled ? undefined : props.onPressIn}
      onPressOut={disabled ? undefined : props.onPressOut}
      resetAnimationOnPress={props.resetAnimationOnPress}
      layout={props.layout}
      style={[
        buttonStyles.container,
        props.fullWidth && buttonStyles.fullWidth,
        raised && buttonStyles.elevationStyle,
        {
          height: diameter(size, children),
          width: diameter(size, children),
          paddingVertical: verticalPadding(size, children, props.verticalPadding),
          paddingHorizontal: horizontalPadding(size, children, props.horizontalPadding),
        },
        ...normalizeViewStyle(props.style),
      ]}
      animatedStyle={backgroundStyle}
    >
      {props.background}
      <ButtonSpinner size={size} color={textColorHex(props.textColor)} loading={loading} />
      {success && (
        <Animated.View
          entering={FadeIn.delay(100)}
          exiting={FadeOut.delay(200)}
          layout={LinearTransition}
          style={buttonStyles.activityIndicator}
        >
          <BrivetButtonV2Icon vectorDrawable="ic_checkmark" {...icon} />
        </Animated.View>
      )}
      <View
        style={[
          styles.body,
          props.fullWidth && buttonStyles.fullWidthBody,
          { opacity: loading || success ? 0 : 1 },
          ...normalizeViewStyle(props.contentStyle),
        ]}
      >
        {props.vectorDrawableLeft && (
          <BrivetButtonV2Icon vectorDrawable={props.vectorDrawableLeft} {...icon} />
        )}
        {children && !props.disableTextWrapper ? <BrivetButtonV2Text {...props} /> : children}
      </View>
    </HapticPressable>
  );
}

type BrivetButtonV2TextProps = Pick<
  BrivetButtonV2Props,
  'textColor' | 'disabled' | 'disabledTextColor' | 'textStyle' | 'children'
>;

export function BrivetButtonV2Text({
  textColor,
  disabled,
  disabledTextColor,
  textStyle,
  children,
}: BrivetButtonV2TextProps) {
  // `textStyle` is laid after this colour, so a colour given there also holds while the button is
  // disabled.
  const color = disabled ? disabledColor(disabledTextColor) : textColorHex(textColor);
  return (
    <TextWithEllipsis style={[buttonStyles.text, { color }, ...normalizeTextStyle(textStyle)]}>
      {children}
    </TextWithEllipsis>
  );
}

interface IconProps {
  vectorDrawable: VectorDrawableName;
  size: BrivetButtonSize;
  tintColor: string;
  iconDiameter?: number;
}

function BrivetButtonV2Icon({ vectorDrawable, size, tintColor, iconDiameter }: IconProps) {
  const { width, height } = iconSize(size);
  return (
    <View style={styles.iconContainer}>
      <BrivetVectorDrawable
        resourceName={vectorDrawable}
        style={{ width: iconDiameter ?? width, height: iconDiameter ?? height, tintColor }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { ...buttonStyles.body, gap: 7 },
  iconContainer: { alignItems: 'center', justifyContent: 'center' },
});
