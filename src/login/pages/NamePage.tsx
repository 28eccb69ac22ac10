/*
 * Asks for the first and last name, which the parent holds: typing goes up through the two setters
 * and comes back as props. The button and the keyboard's submit key of the second field lead to
 * the same submission, which checks the joint length and then awaits onContinue.
 */
import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { logger } from '../../core/logger';
import { mask } from '../../core/text';
import { t } from '../../i18n/t';
import { LoginTextInput } from '../../profile/credentials/LoginTextInput';
import { alert } from '../../ui/dialog/alert';
import { useSubmission } from '../../ui/useSubmission';
import type { LoginPageProps } from '../signIn/loginPage';
import { ContinueButton } from './ContinueButton';
import { LoginPageFrame } from './LoginPageFrame';

const LONGEST_NAME = 258;

/**
 * Without onBack the frame draws no back button, so this page offers no way back.
 */
interface Props extends Omit<LoginPageProps, 'onBack'> {
  firstName: string;
  lastName: string;
  setFirstName: (name: string) => void;
  setLastName: (name: string) => void;
  onContinue: () => Promise<void>;
}

export function NamePage({ firstName, lastName, onContinue, ...page }: Props) {
  const lastNameInput = useRef<TextInput>(null);

  const [isLoading, submit] = useSubmission(async () => {
    // The space between the names counts too: 128 and 129 characters make 258 and pass, 129 and
    // 129 make 259 and bring the alert.
    if (`${firstName} ${lastName}`.length > LONGEST_NAME) {
      alert({
        title: t('something_went_wrong'),
        message: t('first_name_plus_last_name_must_be_less_than_259_characters'),
      });
      return;
    }
    logger.log(`submitted firstName ${mask(firstName, 2)} lastName ${mask(lastName, 2)}`);
    await onContinue();
  });

  // Names of nothing but spaces don't count as filled in. The trim serves this check alone; the
  // length check above takes the names as typed.
  const isComplete = firstName.trim() !== '' && lastName.trim() !== '';

  return (
    <LoginPageFrame
      {...page}
      title={t('whats_your_name')}
      footer={<ContinueButton disabled={!isComplete} loading={isLoading} onPress={submit} />}
    >
      <LoginTextInput
        ref={page.textInputRef}
        onChangeText={page.setFirstName}
        placeholder={t('first_name')}
        keyboardType="name-phone-pad"
        autoComplete="off"
        spellCheck={false}
        textContentType="givenName"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => lastNameInput.current?.focus()}
      />
      <LoginTextInput
        ref={lastNameInput}
        onChangeText={page.setLastName}
        onSubmitEditing={isComplete ? submit : undefined}
        placeholder={t('last_name')}
        autoComplete="off"
        spellCheck={false}
        textContentType="familyName"
      />
    </LoginPageFrame>
  );
}
