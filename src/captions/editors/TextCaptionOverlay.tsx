import { StyleSheet, Text } from 'react-native';
import { t } from '../../i18n/t';
import { HapticPressable } from '../../ui/buttons/HapticPressable';
import { colors } from '../../ui/colors';
import { MAX_WIDTH } from '../captionLimits';
import { textOnPhoto } from '../display/captionStyles';
import { CaptionInput } from './CaptionInput';

export interface TextCaptionOverlayProps {
  caption: string;
  setCaption: (caption: string) => void;
  captionInputVisible: boolean;
  /** Opens the input. The camera page closes it when the keyboard goes. */
  captionButtonOnPress: () => void;
  captionLinesCount: number;
  setCaptionLinesCount: (count: number) => void;
}

/** Lets the pill spring back before the input takes its place. */
const PRESS_TIME = 120;

/** The free text on a photo: a pill that turns into an input when pressed. */
export function TextCaptionOverlay({
  caption,
  setCaption,
  captionInputVisible,
  captionButtonOnPress,
  captionLinesCount,
  setCaptionLinesCount,
}: TextCaptionOverlayProps) {
  const isMultiline = captionLinesCount > 1;
  const pill = [styles.pill, isMultiline && styles.multiline];
  const placeholder = t('caption_text_placeholder');
  if (captionInputVisible) {
    return (
      <CaptionInput
        value={caption}
        onChangeText={setCaption}
        onLinesCountChange={setCaptionLinesCount}
        placeholder={placeholder}
        style={pill}
        textStyle={isMultiline || !caption ? styles.text : styles.singleLine}
      />
    );
  }
  return (
    <HapticPressable onPress={() => setTimeout(captionButtonOnPress, PRESS_TIME)} style={pill}>
      <Text style={styles.text}>{caption || placeholder}</Text>
    </HapticPressable>
  );
}

const text = {
  ...textOnPhoto,
  fontFamily: 'ProximaSoftBold',
  fontSize: 18,
  lineHeight: 24,
  color: colors.WHITE,
};

const styles = StyleSheet.create({
  pill: {
    maxWidth: MAX_WIDTH,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: colors.CAPTION_ULTRA_THIN_BG,
  },
  multiline: { paddingVertical: 5 },
  text,
  // The input is as wide as its placeholder, also around a word or two. While it is empty, the cursor
  // stands before the placeholder and not in its middle.
  singleLine: { ...text, textAlign: 'center' },
});
