import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { colors } from '../../ui/colors';
import { BrivetText } from '../../ui/text/BrivetText';

const MOST_SHOWN = 99;

interface Props {
  numberToShow: number;
  /** Of what lies behind the bubble, which looks cut out of it. */
  insetColor: string;
  style?: StyleProp<ViewStyle>;
}

/** A count in a speech bubble; nothing when there is nothing to count. */
export function NotificationBubble({ numberToShow, insetColor, style }: Props) {
  if (numberToShow === 0) return null;
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={[styles.bubble, style]}>
      <View style={[styles.capsule, { borderColor: insetColor }]}>
        <View style={styles.tail} />
        <View style={styles.dot} />
        <BrivetText variant="footnote" weight={700} color="BLACK" lineHeight={16}>
          {numberToShow > MOST_SHOWN ? `+${MOST_SHOWN}` : numberToShow}
        </BrivetText>
      </View>
    </Animated.View>
  );
}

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
    right: 0,
    bottom: 0,
    width: 9,
    height: 9,
    borderRadius: 4.5,
    backgroundColor: colors.YELLOW,
  },
  dot: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 4,
    height: 4,
    borderRadius: 2,
    backgroundColor: colors.YELLOW,
  },
});
