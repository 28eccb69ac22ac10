/*
 * Draws a button for each of the user's three best emojis and hands the pressed one to `onPress`.
 * Counting the choice is left to that callback.
 */
import { StyleSheet, Text } from 'react-native';
import { HapticPressable, type HapticPressableProps } from '../ui/buttons/HapticPressable';
import { useEmojiFrequency } from './EmojiFrequencyProvider';

const COUNT = 3;

interface Props extends Pick<HapticPressableProps, 'onPressIn' | 'onPressOut'> {
  onPress: (emoji: string) => void;
}

/** The emojis that the user likes best. They stay in place until the buttons are mounted anew. */
export function QuickReactionButtons({ onPress, ...presses }: Props) {
  const { frozenRanking } = useEmojiFrequency(COUNT);
  // A bare array without a view around it, so the parent lays the buttons out. The emoji is the
  // key, so the ranking must not name one twice.
  return frozenRanking.map((emoji) => (
    <HapticPressable
      key={emoji}
      {...presses}
      onPress={() => onPress(emoji)}
      hitSlop={6}
      accessibilityLabel={emoji}
    >
      <Text allowFontScaling={false} style={styles.emoji}>
        {emoji}
      </Text>
    </HapticPressable>
  ));
}

const styles = StyleSheet.create({ emoji: { fontFamily: 'ProximaSoft', fontSize: 26, userSelect: 'none' } });
