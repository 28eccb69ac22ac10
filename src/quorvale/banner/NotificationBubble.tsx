/*
 * Shows a number in a small yellow capsule with a tail, fading in and out as the number leaves or
 * returns to zero. The bubble is positioned absolutely, so its parent decides where it sits,
 * through the style passed in, and it takes no room in the layout.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import { BrivetVectorDrawable } from '../../ui/icons/VectorDrawable';
import { BrivetText } from '../../ui/text/BrivetText';

/**
 * 99 is still shown as it is; from 100 on the bubble reads +99, which keeps the capsule narrow.
 */
const MOST_SHOWN = 99;

interface Props {
  numberToShow: number;
  /** Of what lies behind the bubble, which looks cut out of it. */
  insetColor: string;
  style?: StyleProp<ViewStyle>;
}

/** A count in a speech bubble; nothing when there is nothing to count. */
export function NotificationBubble({ numberToShow, insetColor, style }: Props) {
  // Just zero hides the bubble. Returning null unmounts the animated view, which is what sets off
  // its FadeOut.
  if (numberToShow === 0) return null;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={[styles.bubble, style]}>
      <View style={[styles.capsule, { borderColor: insetColor }]}>
        <BrivetVectorDrawable resourceName="ic_quorvale_badge_tail" style={styles.tail} />
        <BrivetText variant="footnote" weight={700} color="BLACK" lineHeight={16}>
          {numberToShow > MOST_SHOWN ? `+${MOST_SHOWN}` : numberToShow}
        </BrivetText>
      </View>
    </Animated.View>
  );
}

/**
 * Without pointerEvents none the bubble would catch presses meant for the button it overlaps.
 */
const styles = StyleSheet.create({
  bubble: { position: 'absolute', pointerEvents: 'none' },
  capsule: {
    minWidth: 24,
    alignItems: 'center',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 999,
    borderWidth: 2.2,
    backgroundColor: colors.YELLOW,
  },
  tail: {
    position: 'absolute',
    right: -2.5,
    bottom: -2.5,
    width: 12.5,
    height: 22.5,
    tintColor: colors.YELLOW,
  },
});
