// Stand-in: it asks nobody whether the address is free.
import { type Ref, useState } from 'react';
import type { TextInput } from 'react-native';
import { t } from '../i18n/t';
import { CloseButton } from '../ui/CloseButton';
import { ContinueButton } from './ContinueButton';
import { isValidEmail } from './isValidEmail';
import { LoginPageFrame } from './LoginPageFrame';
import { LoginTextInput } from './LoginTextInput';

interface Props {
  isCurrentLoginScreen: boolean;
  keyboardBeingShown: boolean;
  /**
   * Decides whether there is a close button; without one nothing here calls onDismiss.
   */
  dismissable: boolean;
  textInputRef: Ref<TextInput>;
  /**
   * Receives the address just as it was typed, as nothing is trimmed here.
   */
  onContinue: (email: string) => void;
  onDismiss: () => void;
}

/**
 * The screen and keyboard flags travel on in `page` to the frame. The address is kept here until
 * the button hands it over, and the button is disabled as long as isValidEmail refuses what has
 * been typed.
 */
export function AddEmailPage({ dismissable, textInputRef, onContinue, onDismiss, ...page }: Props) {
  const [email, setEmail] = useState('');
  return (
    <LoginPageFrame
      {...page}
      title={t('add_an_email')}
      corner={dismissable && <CloseButton onPress={onDismiss} />}
      footer={<ContinueButton disabled={!isValidEmail(email)} onPress={() => onContinue(email)} />}
    >
      <LoginTextInput
        ref={textInputRef}
        value={email}
        onChangeText={setEmail}
        placeholder={t('email_address')}
        keyboardType="email-address"
        autoCapitalize="none"
      />
    </LoginPageFrame>
  );
}
