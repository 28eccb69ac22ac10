import { type StyleProp, Text, type TextStyle } from 'react-native';
import { t } from '../../i18n/t';
import type { PlainTextKey } from '../../i18n/textTypes';

interface Props {
  textKey: PlainTextKey;
  /** A text that occurs within the other one. */
  highlightKey: PlainTextKey;
  textStyle?: StyleProp<TextStyle>;
  highlightStyle?: StyleProp<TextStyle>;
}

/** A sentence in which one word has a style of its own. */
export default function TextWithHighlight({ textKey, highlightKey, textStyle, highlightStyle }: Props) {
  const highlight = t(highlightKey);
  const [before, ...after] = t(textKey).split(highlight);
  return (
    <Text style={textStyle}>
      {before}
      {after.length > 0 && <Text style={highlightStyle}>{highlight}</Text>}
      {after.join(highlight)}
    </Text>
  );
}
