/*
 * Sets up the login's text field for e-mail addresses. The fixed settings come after the spread
 * props, so they win over anything a caller passes.
 */
import type { Ref } from 'react';
import type { TextInput } from 'react-native';
import { t } from '../i18n/t';
import { LoginTextInput } from './LoginTextInput';

interface Props {
  ref?: Ref<TextInput>;
  value: string;
  onChangeText: (email: string) => void;
}

export const EmailInput = (props: Props) => (
  <LoginTextInput
    {...props}
    placeholder={t('email_address')}
    keyboardType="email-address"
    autoComplete="email"
    autoCapitalize="none"
  />
);
