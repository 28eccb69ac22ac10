import { type Ref, useImperativeHandle, useRef } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  type TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { focusField } from '../../native/keyboard';
import { MessageField } from '../../native/MessageField';
import { colors } from '../../ui/colors';
import { EmojiShortcutSlot } from './EmojiShortcutSlot';
import { SEND_BUTTON_SIZE, SendButton } from './SendButton';

const LINE_HEIGHT = 25.2;
const BAR_HEIGHT = SEND_BUTTON_SIZE + 28;
/** Lines of a long text disappear here, and not at the round corners. */
const EDGE = 8;

export interface SendMessageInputHandle {
  /** Brings up the keyboard. */
  handleFocusInput: () => void;
}

interface Props {
  ref?: Ref<SendMessageInputHandle>;
  inputText: string;
  onChangeInputText: (text: string) => void;
  /** Called by the button and by the keyboard's send key, and only when there is more than blanks to send. */
  handleSend: () => void;
  /** Sends an emoji as a message of its own. With it, an empty field offers the user's favourites. */
  onSendEmoji?: (emoji: string) => void;
  placeholder?: string;
  /** Of the whole bar; give it a `maxHeight`, from which on the text scrolls. */
  style?: StyleProp<ViewStyle>;
  selectionColor?: string;
  /** Whether the keyboard leaves with the text. */
  blurOnSubmit?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  editable?: boolean;
}

/**
 * The bar in which a message is written. Keep its text in a component of its own around it, so that typing draws
 * nothing else.
 */
export function SendMessageInput({
  ref,
  inputText,
  onChangeInputText,
  handleSend,
  onSendEmoji,
  placeholder,
  style,
  selectionColor = colors.WHITE,
  blurOnSubmit,
  onLayout,
  editable = true,
}: Props) {
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ handleFocusInput: () => focusField(field.current) }), []);
  const hasText = inputText.trim() !== '';
  return (
    <View style={[styles.bar, style]}>
      <MessageField
        ref={field}
        value={inputText}
        onChangeText={onChangeInputText}
        onSubmit={() => hasText && handleSend()}
        blurOnSubmit={blurOnSubmit}
        editable={editable}
        onLayout={onLayout}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor="#AAA"
        selectionColor={selectionColor}
        keyboardAppearance="dark"
        style={[styles.field, inputText === '' && styles.emptyField]}
      />
      {onSendEmoji ? (
        <EmojiShortcutSlot
          hasText={hasText}
          onSend={handleSend}
          onSendEmoji={onSendEmoji}
          disabled={!editable}
        />
      ) : (
        <View style={styles.send}>
          <SendButton onPress={handleSend} disabled={!hasText} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    // The button stays at the lower edge while the text grows upwards.
    alignItems: 'flex-end',
    gap: 24,
    minHeight: BAR_HEIGHT,
    marginTop: 10,
    marginHorizontal: 16,
    marginBottom: 16,
    borderRadius: BAR_HEIGHT / 2,
    backgroundColor: colors.DARK_GRAY,
  },
  field: {
    flex: 1,
    alignSelf: 'stretch',
    paddingLeft: 24,
    marginVertical: EDGE,
    paddingVertical: (BAR_HEIGHT - LINE_HEIGHT) / 2 - EDGE,
    color: colors.WHITE,
    fontFamily: 'ProximaSoftSemibold',
    fontSize: 18,
    lineHeight: LINE_HEIGHT,
    letterSpacing: -0.03,
  },
  // On a narrow phone the placeholder would break beside the emojis, and the bar grow with it.
  emptyField: { maxHeight: BAR_HEIGHT - 2 * EDGE, marginRight: -20 },
  send: { paddingRight: 16, paddingVertical: 14 },
});
