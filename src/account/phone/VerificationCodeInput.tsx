/*
 * Wraps the login text field for a numeric code, limits its length and marks it for the system's
 * autofill of one-time codes.
 */
import type { RefObject } from 'react';
import type { TextInput } from 'react-native';
import { t } from '../../i18n/t';
import { LoginTextInput } from '../../profile/credentials/LoginTextInput';

/**
 * Serves as the field's limit and as the length at which `PhoneVerificationSteps` submits by
 * itself, so both have to change together.
 */
export const VERIFICATION_CODE_LENGTH = 6;

interface Props {
  value: string;
  onChangeText: (code: string) => void;
  inputRef: RefObject<TextInput | null>;
}

export const VerificationCodeInput = ({ inputRef, ...input }: Props) => (
  <LoginTextInput
    {...input}
    ref={inputRef}
    placeholder={t('6_digit_code')}
    maxLength={VERIFICATION_CODE_LENGTH}
    keyboardType="number-pad"
    autoComplete="one-time-code"
  />
);
