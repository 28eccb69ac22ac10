import { StyleSheet, Text } from 'react-native';
import { colors } from '../../ui/colors';
import { getFontSizeForFixedHeightContainer } from '../../ui/text/textMetrics';

interface Props {
  emoji: string;
  /** Of the box that it fills. */
  size: number;
  /** In radians. */
  rotation: number;
}

/** An emoji like a sticker on a photo, with a dark glow that sets it off. */
export function ReactionEmoji({ emoji, size, rotation }: Props) {
  const { fontSize, lineHeight } = getFontSizeForFixedHeightContainer({ containerHeight: size });
  return (
    <Text
      allowFontScaling={false}
      style={[styles.emoji, { width: size, fontSize, lineHeight, transform: [{ rotate: `${rotation}rad` }] }]}
    >
      {emoji}
    </Text>
  );
}

const styles = StyleSheet.create({
  emoji: {
    fontFamily: 'ProximaSoft',
    textAlign: 'center',
    textShadowColor: colors.BLACK,
    textShadowOffset: { width: 0, height: 0 },
    textShadowRadius: 10,
    userSelect: 'none',
  },
});
