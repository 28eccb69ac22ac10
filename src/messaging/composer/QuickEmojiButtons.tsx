/*
 * Draws a button for each of the user's top emojis and hands the pressed one to `onPressEmoji`. It
 * neither counts nor sends anything itself; the caller does both.
 */
import { StyleSheet, Text } from 'react-native';
import { useEmojiFrequency } from '../../reactions/EmojiFrequencyProvider';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { getLineHeight } from '../../ui/text/textMetrics';

/** The three emojis that the user likes best, in an order that stays while the buttons are mounted. */
export function QuickEmojiButtons({ onPressEmoji }: { onPressEmoji: (emoji: string) => void }) {
  // To show a newer ranking, the parent has to mount this component anew, as it does by changing
  // its key.
  const { frozenRanking } = useEmojiFrequency(3);
  return frozenRanking.map((emoji) => (
    <HapticPressable
      key={emoji}
      onPress={() => onPressEmoji(emoji)}
      accessibilityLabel={emoji}
      style={styles.button}
    >
      <Text allowFontScaling={false} style={styles.emoji}>
        {emoji}
      </Text>
    </HapticPressable>
  ));
}

/**
 * The buttons have no spacing of their own; the row around them sets the gap.
 */
const styles = StyleSheet.create({
  button: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontFamily: 'ProximaSoft', fontSize: 24, lineHeight: getLineHeight(24), userSelect: 'none' },
});
