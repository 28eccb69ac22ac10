import { StyleSheet, Text, View } from 'react-native';
import { captionStyles } from './captionStyles';

/** Phones draw an emoji that they don't know as a thin box. */
const MIN_EMOJI_WIDTH = 15;

interface Props {
  emoji: string;
  setIsEmojiAvailable: (available: true) => void;
}

/** Draws the emoji out of sight and reports once it turns out to be a real one. */
export const EmojiChecker = ({ emoji, setIsEmojiAvailable }: Props) => (
  <View style={styles.hidden} aria-hidden>
    <View
      onLayout={({ nativeEvent }) => {
        if (nativeEvent.layout.width >= MIN_EMOJI_WIDTH) setIsEmojiAvailable(true);
      }}
    >
      <Text style={captionStyles.emoji}>{emoji}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({ hidden: { position: 'absolute', opacity: 0 } });
