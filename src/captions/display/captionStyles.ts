import { StyleSheet } from 'react-native';
import { colors } from '../../ui/colors';

export type CaptionSize = 'small' | 'medium';

/** Emoji are measured at this size whatever the caption's. */
const EMOJI_FONT_SIZE = 18;
const EMOJI_LINE_HEIGHT = 24;

export const CAPTION_PADDING_VERTICAL = { DEFAULT: 6.5, CAPTIONS_SHEET: 9 };

/** Keeps white letters legible where a bright photo shines through their pill. */
export const textOnPhoto = {
  textShadowColor: colors.BLACK80,
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 4,
};

/** What all captions have in common. */
export const captionStyles = StyleSheet.create({
  captionContainer: { flexShrink: 1, maxWidth: '100%', overflow: 'hidden' },
  background: StyleSheet.absoluteFill,
  captionContent: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  notEmojiIconContainer: { alignItems: 'center', justifyContent: 'center' },
  remoteIconImage: { width: '100%', height: '100%' },
  // In browsers the family brings emojis along, for computers that have none.
  emoji: { fontFamily: 'ProximaSoftBold', fontSize: EMOJI_FONT_SIZE, lineHeight: EMOJI_LINE_HEIGHT },
  captionInnerContent: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { fontFamily: 'ProximaSoftBold', color: colors.CAPTION_TEXT, verticalAlign: 'middle', flexShrink: 1 },
});

const small = StyleSheet.create({
  room: { maxWidth: '100%', paddingHorizontal: 16 },
  container: { paddingVertical: 5, paddingHorizontal: 8, borderRadius: 14 },
  content: { gap: 4 },
  icon: { width: 16, height: 16 },
  text: { fontSize: 12, lineHeight: 16 },
});

const medium = StyleSheet.create({
  room: { maxWidth: '100%', paddingHorizontal: 26 },
  container: { paddingVertical: CAPTION_PADDING_VERTICAL.DEFAULT, paddingHorizontal: 12, borderRadius: 20 },
  content: { gap: 8 },
  icon: { width: 24, height: 24 },
  text: { fontSize: 18, lineHeight: 24 },
});

/** Its `room` keeps long names and titles off the photo's round corners. */
export const getCaptionSizeStyles = (size: CaptionSize) => (size === 'small' ? small : medium);
