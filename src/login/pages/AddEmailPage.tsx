/*
 * Takes an email address, has submitEmail check it and passes it to onContinue if the answer is
 * 'free'. The button and the keyboard's submit key share one submission, whose loading state shows
 * on the button. The corner button for skipping is there only when the page is dismissable.
 */
import { type Ref, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { t } from '../../i18n/t';
import { EmailInput } from '../../profile/credentials/EmailInput';
import { isValidEmail } from '../../profile/credentials/isValidEmail';
import { logAttemptedAddEmail } from '../../telemetry/events/account';
import { BrivetButtonV2 } from '../../ui/buttons/BrivetButtonV2';
import { useSubmission } from '../../ui/useSubmission';
import { submitEmail } from '../signIn/submitEmail';
import { ContinueButton } from './ContinueButton';
import { LoginPageFrame } from './LoginPageFrame';
import { SecurityHint } from './SecurityHint';

interface Props {
  isCurrentLoginScreen: boolean;
  keyboardBeingShown: boolean;
  dismissable: boolean;
  textInputRef: Ref<TextInput>;
  onContinue: (email: string) => void;
  onDismiss: () => void;
}

/** Somebody who signed in by phone adds an address, so that a lost number doesn't cost them the account. */
export function AddEmailPage({ dismissable, textInputRef, onContinue, onDismiss, ...page }: Props) {
  const [email, setEmail] = useState('');
  // The submission keeps the address from the render it was started in, whereas this ref follows
  // the field. If the text is edited while the answer is on its way, the two differ and onContinue
  // isn't called.
  const latestEmail = useRef(email);
  latestEmail.current = email;

  const [isLoading, submit] = useSubmission(async () => {
    const answer = await submitEmail(email, 'create_account', {
      tag: 'AddEmailPage',
      // Any result other than 'success' is logged as a failed attempt, together with whether the
      // page could have been skipped.
      logAttempt: (result) => logAttemptedAddEmail(result === 'success', dismissable),
    });
    // Whoever has added it already is led on by that, and whoever has corrected it meanwhile submits it anew.
    if (answer === 'free' && latestEmail.current === email) onContinue(email);
  });

  // Until the address is valid, the button is disabled and the keyboard's submit key has no
  // handler, so neither way can send a malformed one.
  const isValid = isValidEmail(email);

  return (
    <LoginPageFrame
      {...page}
      title={t('add_an_email')}
      corner={
        dismissable && (
          <View style={styles.corner}>
            <BrivetButtonV2
              size="large"
              backgroundColor="gray"
              textColor="mediumGray"
              vectorDrawableLeft="ic_close"
              iconDiameter={28}
              accessibilityLabel={t('skip')}
              onPress={onDismiss}
            />
          </View>
        )
      }
      footer={<ContinueButton disabled={!isValid} loading={isLoading} onPress={submit} />}
    >
      <EmailInput
        ref={textInputRef}
        value={email}
        onChangeText={setEmail}
        onSubmitEditing={isValid ? submit : undefined}
      />
      <SecurityHint />
    </LoginPageFrame>
  );
}

const styles = StyleSheet.create({ corner: { marginTop: 20, marginLeft: 20 } });
