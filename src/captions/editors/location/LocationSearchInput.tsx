/*
 * Keeps the typed text in its own state and hands it on only after a pause, so a parent that
 * searches on it does not do so at each key press. Each change of the text drops the pending timer
 * and starts a new one.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { t } from '../../../i18n/t';
import { colors } from '../../../ui/colors';
import { BrivetVectorDrawable } from '../../../ui/icons/VectorDrawable';

interface Props {
  /** Gets the text once the typing has paused. */
  onSearchChange: (text: string) => void;
  /**
   * In milliseconds: with 300, keys pressed at 0, 100 and 200 lead to one call, at 500.
   */
  debounceMs?: number;
  placeholder?: string;
}

export function LocationSearchInput({ onSearchChange, debounceMs = 300, placeholder = t('search') }: Props) {
  const [text, setText] = useState('');
  useEffect(() => {
    // Runs after mounting too, so an empty text is reported once at the start. A parent should
    // pass a stable callback: a new one on each render restarts the wait.
    const timer = setTimeout(() => onSearchChange(text), debounceMs);
    return () => clearTimeout(timer);
  }, [text, debounceMs, onSearchChange]);
  return (
    <View style={styles.field}>
      <BrivetVectorDrawable resourceName="ic_search" style={styles.magnifier} />
      <TextInput
        value={text}
        onChangeText={setText}
        accessibilityLabel={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.WHITE60}
        selectionColor={colors.YELLOW}
        keyboardAppearance="dark"
        autoCorrect={false}
        returnKeyType="send"
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: 24,
    backgroundColor: colors.WHITE08,
  },
  magnifier: { width: 17.5, height: 17.5, tintColor: colors.WHITE60 },
  input: { flex: 1, height: '100%', color: colors.WHITE, fontFamily: 'ProximaSoftSemibold', fontSize: 17 },
});
