/*
 * Asks for an address and then a password on two sliding pages, and links them to the current
 * account. The button and the keyboard share one action that depends on the page: the first page
 * checks the address, the second links it with the password. Success refreshes the user, shows the
 * saved label and closes the sheet after a short wait. Both texts are held above the pages, so
 * going back to the address loses neither.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { logger } from '../core/logger';
import { t } from '../i18n/t';
import { CredentialPage } from '../profile/credentials/CredentialPage';
import { EmailInput } from '../profile/credentials/EmailInput';
import { isValidEmail } from '../profile/credentials/isValidEmail';
import { useFocusOnPage } from '../profile/credentials/useFocusOnPage';
import { useCurrentUser } from '../session/CurrentUserProvider';
import { logAttemptedAddEmailToExistingAccount } from '../telemetry/events/account';
import { BackButton } from '../ui/buttons/BackButton';
import { BrivetButton } from '../ui/buttons/BrivetButton';
import { KeyboardOffset } from '../ui/KeyboardOffset';
import { PasswordInput } from '../ui/PasswordInput';
import { Slide, Slides } from '../ui/Slides';
import { useSubmission } from '../ui/useSubmission';
import { SHORTEST_PASSWORD } from './contract';
import { PasswordRule } from './pages/PasswordRule';
import { SecurityHint } from './pages/SecurityHint';
import { linkEmailToAccount } from './signIn/linkEmailToAccount';
import { submitEmail } from './signIn/submitEmail';

/**
 * Gives the slides their order and the page state its type, so a new page has to be added here
 * first.
 */
const PAGES = ['email', 'password'] as const;
/**
 * How long the saved label stays before the sheet closes.
 */
const GOODBYE_MS = 500;

interface Props {
  dismissBottomSheet: () => void;
  /**
   * Goes only to the telemetry of the address check and to linkEmailToAccount; the sheet looks the
   * same either way.
   */
  dismissable?: boolean;
}

/** Somebody who uses the app by phone number adds an address and a password. */
export function AddEmailSheet({ dismissBottomSheet, dismissable = false }: Props) {
  const { updateCurrentUser } = useCurrentUser();
  const [page, setPage] = useState<(typeof PAGES)[number]>('email');
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [isSaved, setSaved] = useState(false);
  // Both hooks run on every render and in the same order, as React requires, even though they
  // stand inside an object.
  const inputs = { email: useRef<TextInput>(null), password: useRef<TextInput>(null) };
  useFocusOnPage(page, inputs);

  const [isLoading, submit] = useSubmission(async () => {
    if (page === 'email') {
      const answer = await submitEmail(email, 'create_account', {
        tag: 'AddEmailPage',
        logAttempt: (result) => logAttemptedAddEmailToExistingAccount(result === 'success', dismissable),
      });
      if (answer === 'free') setPage('password');
      // After 'free' the action ends here with the password page showing, and other answers leave
      // the address page as it is. Only 'own' goes on to the saved state, without asking for a
      // password.
      if (answer !== 'own') return;
    } else if (!(await linkEmailToAccount(email, password, dismissable))) return;
    // Not awaited: a refresh that fails is logged and holds up neither the label nor the closing.
    updateCurrentUser().catch(logger.error);
    setSaved(true);
    setTimeout(dismissBottomSheet, GOODBYE_MS);
  });

  // A password of exactly the shortest length is enough.
  const isComplete = page === 'email' ? isValidEmail(email) : password.length >= SHORTEST_PASSWORD;
  // The keyboard's submit key bypasses the button's disabled state, so the action itself is
  // withheld while the input is incomplete. It is also withheld once saved, which prevents a
  // second submission during the wait before closing.
  const submitComplete = isComplete && !isSaved ? submit : undefined;
  const label = isSaved ? 'email_saved' : page === 'email' ? 'continue' : 'save';

  return (
    <View style={styles.sheet}>
      <BackButton visible={page === 'password' && !isSaved} onPress={() => setPage('email')} />
      <Animated.View entering={FadeIn.duration(200)} style={styles.pages}>
        <Slides current={page} order={PAGES}>
          <Slide name="email">
            <CredentialPage title={t('add_an_email')}>
              <EmailInput
                ref={inputs.email}
                value={email}
                onChangeText={setEmail}
                onSubmitEditing={submitComplete}
              />
              <SecurityHint />
            </CredentialPage>
          </Slide>
          <Slide name="password">
            <CredentialPage title={t('choose_a_password')}>
              <PasswordInput
                textInputRef={inputs.password}
                password={password}
                setPassword={setPassword}
                onSubmit={submitComplete}
              />
              <PasswordRule />
            </CredentialPage>
          </Slide>
        </Slides>
      </Animated.View>
      <View style={styles.footer}>
        <BrivetButton
          size="large"
          backgroundColor="gold"
          textColor="dark"
          disabledBackgroundColor="white10"
          fullWidth
          disabled={!isComplete}
          loading={isLoading}
          onPress={submitComplete}
        >
          {t(label)}
        </BrivetButton>
      </View>
      <KeyboardOffset />
    </View>
  );
}

/**
 * The pages take all the height that is left, which keeps the footer and the keyboard offset below
 * them.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  pages: { flex: 1 },
  footer: { paddingHorizontal: 24, paddingBottom: 20 },
});
