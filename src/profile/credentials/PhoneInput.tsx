/*
 * Shows a phone number field with a flag laid over its left edge. The text lives with the caller:
 * an edit is formatted with the help of the text before it and handed to `setText`, and the flag
 * is derived from the text that comes back.
 */
import type { Ref } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { t } from '../../i18n/t';
import { CountryFlag } from './CountryFlag';
import { LoginTextInput } from './LoginTextInput';
import { formatWhileTyping, getCountry } from './phoneField';

interface Props {
  text: string;
  setText: (text: string) => void;
  /** Of the phone's network; two letters. */
  country: string | undefined;
  textInputRef: Ref<TextInput>;
  onSubmitEditing?: () => void;
}

export function PhoneInput({ text, setText, country, textInputRef, onSubmitEditing }: Props) {
  return (
    <View>
      <LoginTextInput
        ref={textInputRef}
        value={text}
        onChangeText={(edited) => setText(formatWhileTyping(edited, text))}
        onSubmitEditing={onSubmitEditing}
        placeholder="+1 506-234-5678"
        accessibilityLabel={t('whats_your_number')}
        keyboardType="phone-pad"
        autoComplete="tel"
        style={styles.input}
      />
      <View style={styles.flag} pointerEvents="none">
        <CountryFlag country={getCountry(text, country)} />
      </View>
    </View>
  );
}

/**
 * The flag covers 20 to 40 from the left edge, so the padding of 52 leaves a gap of 12 before the
 * digits.
 */
const styles = StyleSheet.create({
  input: { paddingLeft: 52 },
  flag: { position: 'absolute', left: 20, top: 0, bottom: 0, justifyContent: 'center' },
});
