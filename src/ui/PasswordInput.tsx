/*
 * A password field with an eye button that shows or hides what was typed. The text belongs to the
 * parent, which passes it in and receives each change through `setPassword`; only the choice
 * between hidden and shown is kept here.
 */
import { type Ref, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { t } from '../i18n/t';
import { IonIconButton } from './buttons/IonIconButton';
import { colors } from './colors';

interface Props {
  password: string;
  setPassword: (password: string) => void;
  /** For the return key. */
  onSubmit?: () => void;
  /**
   * Reaches the native field itself, for instance to focus it from another field.
   */
  textInputRef?: Ref<TextInput>;
  style?: StyleProp<ViewStyle>;
}

export function PasswordInput({ password, setPassword, onSubmit, textInputRef, style }: Props) {
  // Hidden again on every mount. Icon and spoken label name what a press will do, not how things
  // stand: while hidden they are the open eye and "unhide".
  const [hidden, setHidden] = useState(true);
  return (
    <View style={[styles.box, style]}>
      <TextInput
        ref={textInputRef}
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={onSubmit}
        placeholder={t('password')}
        placeholderTextColor="#888"
        accessibilityLabel={t('password')}
        selectionColor={colors.YELLOW}
        autoComplete="password"
        autoCapitalize="none"
        secureTextEntry={hidden}
        style={styles.input}
      />
      <IonIconButton
        iconName={hidden ? 'eye' : 'eye-off'}
        accessibilityLabel={`${t(hidden ? 'unhide' : 'hide')}: ${t('password')}`}
        color={colors.WHITE40}
        size={24}
        hitSlop={24}
        onPress={() => setHidden(!hidden)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    borderRadius: 18,
    backgroundColor: colors.WHITE10,
  },
  input: { flex: 1, marginRight: 18, color: 'white', fontFamily: 'ProximaSoftSemibold', fontSize: 19 },
});
