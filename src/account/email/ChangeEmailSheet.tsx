/*
 * Walks a signed-in person through two slides, first their password and then the new address. A
 * confirmed password moves the sheet from the first page to the second, where saving goes through
 * changeEmail. One button and one keyboard action serve both slides, so what they do follows from
 * the current page. The server can send the person back to the password when it finds the proof
 * too old. The typed address lives in the sheet and not in a slide, so it outlasts such a return.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { logger } from '../../core/logger';
import { ServerRefusal } from '../../core/serverFunction';
import { t } from '../../i18n/t';
import { reauthenticate, reloadUser } from '../../native/auth';
import { CredentialPage } from '../../profile/credentials/CredentialPage';
import { EmailInput } from '../../profile/credentials/EmailInput';
import { isValidEmail } from '../../profile/credentials/isValidEmail';
import { getCredentialMessage, logSignInError } from '../../profile/credentials/signInErrors';
import { useFocusOnPage } from '../../profile/credentials/useFocusOnPage';
import { useAuthState } from '../../session/AuthProvider';
import { BackButton } from '../../ui/buttons/BackButton';
import { alert } from '../../ui/dialog/alert';
import { KeyboardOffset } from '../../ui/KeyboardOffset';
import { PasswordInput } from '../../ui/PasswordInput';
import { Slide, Slides } from '../../ui/Slides';
import { defineSheet } from '../../ui/sheets/openSheets';
import { SheetButton } from '../../ui/sheets/SheetButton';
import { useSaveAndClose } from '../../ui/sheets/useSaveAndClose';
import { useSubmission } from '../../ui/useSubmission';
import { changeEmail } from './changeEmail';

/**
 * The order in which Slides arranges the pages; the page state takes its type from this list too.
 */
const PAGES = ['password', 'email'] as const;
const TAKEN = 601;
/** The password was given too long ago. */
const NOT_PROVED = 401;

/** Whoever proves with the password that it is them gives the account another address. */
function ChangeEmailSheet() {
  const { authUser } = useAuthState();
  const [page, setPage] = useState<(typeof PAGES)[number]>('password');
  const [password, setPassword] = useState('');
  const [typedEmail, setEmail] = useState<string>();
  // Undefined means that nobody has typed yet, and then the field shows the account's present
  // address. A field that was cleared holds '', which ?? keeps, so the old address doesn't jump
  // back in while someone empties it.
  const email = typedEmail ?? authUser?.email ?? '';
  const fields = { password: useRef<TextInput>(null), email: useRef<TextInput>(null) };
  useFocusOnPage(page, fields);

  const [isChecking, checkPassword] = useSubmission(async () => {
    try {
      // Another phone may have changed the address, to which the password belongs.
      await reloadUser();
      await reauthenticate(password);
    } catch (cause) {
      // Every failure ends here, also one of reloadUser, and the person stays on the password page
      // with what they typed.
      logger.error(new Error('Failed to sign in account with email', { cause }), 'ChangeEmailSheet');
      alert({ title: t('couldnt_sign_in_account'), message: getCredentialMessage(cause, 'check_password') });
      return;
    }
    // Only a confirmed password gets this far. It is then forgotten, so whoever comes back to the
    // first page finds an empty field and must type it again.
    setPage('email');
    setPassword('');
  });

  const { isSaved, isSaving, submit } = useSaveAndClose({
    save: () => changeEmail(email),
    onFailure(error) {
      // The page stays on the address, so that another one can be typed at once.
      if (error instanceof ServerRefusal && error.status === TAKEN) {
        return alert({ title: t('email_already_in_use'), message: t('try_picking_a_different_email') });
      }
      // No alert here: the password page itself asks for what is needed. The typed address is
      // kept, and after a new proof the person finds it in the field again.
      if (error instanceof ServerRefusal && error.status === NOT_PROVED) return setPage('password');
      logSignInError(error, 'Failed to update email', 'ChangeEmailSheet');
      alert({ title: t('couldnt_change_email'), message: t('connectivity') });
    },
    goodbyeMs: 500,
  });

  const isEmailPage = page === 'email';
  // Gates the keyboard's submit as well as the button: while this is false the inputs get no
  // submit handler, so the return key can't get past a disabled button.
  const isComplete = isEmailPage ? isValidEmail(email) : password !== '';
  const press = isEmailPage ? submit : checkPassword;
  // The saved state comes first because the page is still 'email' while the sheet says goodbye.
  const label = isSaved ? 'email_saved' : isEmailPage ? 'save' : 'continue';
  return (
    <View style={styles.fill}>
      <BackButton visible={isEmailPage && !isSaved} onPress={() => setPage('password')} />
      <Animated.View entering={FadeIn.duration(200)} style={styles.fill}>
        <Slides current={page} order={PAGES}>
          <Slide name="password">
            <CredentialPage title={t('enter_your_password')}>
              <PasswordInput
                textInputRef={fields.password}
                password={password}
                setPassword={setPassword}
                onSubmit={isComplete ? press : undefined}
              />
            </CredentialPage>
          </Slide>
          <Slide name="email">
            <CredentialPage title={t('change_your_email')}>
              <EmailInput
                ref={fields.email}
                value={email}
                onChangeText={setEmail}
                onSubmitEditing={isComplete ? press : undefined}
              />
            </CredentialPage>
          </Slide>
        </Slides>
      </Animated.View>
      <SheetButton disabled={!isComplete} loading={isChecking || isSaving} onPress={press}>
        {t(label)}
      </SheetButton>
      <KeyboardOffset />
    </View>
  );
}

export const changeEmailSheet = defineSheet(ChangeEmailSheet, () => ({
  accessibilityLabel: t('change_email_address'),
  fullScreen: true,
  disableContainerScroll: true,
  contentContainerStyle: styles.fill,
}));

const styles = StyleSheet.create({
  fill: { flex: 1 },
});
