import { useEffect, useRef, useState } from 'react';
import {
  PixelRatio,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { impact } from '../../native/haptics';
import { focusField } from '../../native/keyboard';
import { colors } from '../../ui/colors';
import { MAX_WIDTH, MIN_WIDTH, MULTILINE_MAX_CHARS, MULTILINE_MAX_LINES } from '../captionLimits';
import { Shake, type ShakeHandle } from './Shake';

interface Props extends Omit<TextInputProps, 'value' | 'style' | 'onChangeText'> {
  value: string;
  onChangeText: (text: string) => void;
  onLinesCountChange: (count: number) => void;
  /** Of the pill around the text. */
  style: StyleProp<ViewStyle>;
  textStyle: TextStyle & { lineHeight: number };
}

const countBreaks = (text: string) => text.split('\n').length;

/** Keys without a character of their own, as Shift, type nothing. */
const isTyping = (key: string) => key.length <= 2 || key === 'Enter';

/**
 * A pill to type in. It grows with its text up to four lines, and shakes at whoever wants more.
 *
 * Hidden copies of the text give the pill its size and count the lines: not every platform's input does.
 */
export function CaptionInput({
  value,
  placeholder,
  onChangeText,
  onLinesCountChange,
  style,
  textStyle,
  ...input
}: Props) {
  const field = useRef<TextInput>(null);
  useEffect(() => focusField(field.current), []);

  const shake = useRef<ShakeHandle>(null);
  const refuse = () => {
    shake.current?.animate();
    impact('heavy');
  };

  const countLines = (height: number) =>
    Math.round(height / (textStyle.lineHeight * PixelRatio.getFontScale()));

  const [linesWithNextLetter, setLinesWithNextLetter] = useState(1);
  const isFull = linesWithNextLetter > MULTILINE_MAX_LINES || value.length >= MULTILINE_MAX_CHARS;

  // Only what adds a single letter is known to fit before it is laid out.
  const beforeLeap = useRef<string>(undefined);

  const change = (text: string) => {
    if (isFull && text.length > value.length) return;
    const isLeap = text.length > value.length + 1 || countBreaks(text) > countBreaks(value);
    beforeLeap.current = isLeap ? value : undefined;
    onChangeText(text);
  };

  const checkFit = (lines: number) => {
    if (lines <= MULTILINE_MAX_LINES || beforeLeap.current === undefined) {
      setLinesWithNextLetter(lines);
      return;
    }
    onChangeText(beforeLeap.current);
    beforeLeap.current = undefined;
    refuse();
  };

  return (
    <Shake ref={shake} style={[style, styles.box]}>
      <View>
        {/* The space without width keeps an empty last line open. */}
        <Text
          aria-hidden
          style={[textStyle, styles.hidden]}
          onLayout={({ nativeEvent }) => onLinesCountChange(countLines(nativeEvent.layout.height))}
        >
          {`${value}\u200B`}
        </Text>
        <Text aria-hidden numberOfLines={1} style={[textStyle, styles.hidden, styles.widthOnly]}>
          {placeholder}
        </Text>
        <TextInput
          {...input}
          ref={field}
          multiline
          value={value}
          onChangeText={change}
          onKeyPress={({ nativeEvent }) => {
            if (isFull && isTyping(nativeEvent.key)) refuse();
          }}
          onBlur={() => onChangeText(value.trim())}
          maxLength={isFull ? value.length : MULTILINE_MAX_CHARS}
          placeholder={placeholder}
          placeholderTextColor={colors.WHITE50}
          selectionColor={colors.WHITE50}
          style={[textStyle, styles.input]}
        />
      </View>
      <View aria-hidden style={[style, styles.hidden, styles.probe]}>
        <Text
          style={textStyle}
          onLayout={({ nativeEvent }) => checkFit(countLines(nativeEvent.layout.height))}
        >
          {`${value}W`}
        </Text>
      </View>
    </Shake>
  );
}

const styles = StyleSheet.create({
  box: { minWidth: MIN_WIDTH },
  hidden: { opacity: 0 },
  widthOnly: { height: 0 },
  input: { position: 'absolute', inset: 0, padding: 0, textAlignVertical: 'top' },
  probe: { position: 'absolute', width: MAX_WIDTH, pointerEvents: 'none' },
});
