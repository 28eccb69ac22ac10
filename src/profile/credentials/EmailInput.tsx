/*
 * Renders the shared sign-in field set up for e-mail addresses; the presets stand after the spread
 * props, so a caller can't replace them.
 */
import type { Ref } from 'react';
import type { TextInput, TextInputProps } from 'react-native';
import { t } from '../../i18n/t';
import { LoginTextInput } from './LoginTextInput';

interface Props extends Pick<TextInputProps, 'value' | 'onChangeText' | 'onSubmitEditing'> {
  ref?: Ref<TextInput>;
}

export const EmailInput = (props: Props) => (
  <LoginTextInput
    {...props}
    placeholder={t('email_address')}
    keyboardType="email-address"
    autoComplete="email"
    autoCapitalize="none"
    autoCorrect={false}
  />
);
