/*
 * Login pages are left while the server still holds back its answer, and neither a dialog nor a
 * signed-in user may come of it. Each case names the server function to delay, a way to get the
 * secret and the page to render. The test types the secret, presses Continue, marks the page as no
 * longer current and waits until the answer must have come.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, type ReactElement } from 'react';
import type { TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { delay } from '../../core/async';
import { getCurrentUser } from '../../native/auth';
import { sendVerificationCode } from '../../session/sendVerificationCode';
import type { LoginPageProps } from '../signIn/loginPage';
import { ChoosePasswordPage } from './ChoosePasswordPage';
import { PasswordLoginPage } from './PasswordLoginPage';
import { VerifyNumberPage } from './VerifyNumberPage';

const backend = startTestBackend();
const phone = '+12025550101';
/**
 * In milliseconds. The test waits twice as long, 600, so the answer has come and been handled
 * before anything is checked.
 */
const ANSWERS_AFTER = 300;

const getPassword = async () => READY_PASSWORD;
/**
 * A code exists only after one was sent, so this asks for it first and then reads it from the
 * backend's outbox.
 */
async function getCode() {
  await sendVerificationCode({
    phone,
    operation: 'sign_in',
    device_model: '',
    use_password_if_available: false,
  });
  return backend().outbox.list(phone)[0]?.code ?? '';
}

const create = 'createAccountWithEmailPassword';
type Page = (props: LoginPageProps) => ReactElement;

test.each<[string, string, () => Promise<string>, Page]>([
  [
    'a new account',
    create,
    getPassword,
    (page) => <ChoosePasswordPage {...page} userEmail="zoe@example.com" />,
  ],
  [
    'an account of their own',
    create,
    getPassword,
    (page) => <ChoosePasswordPage {...page} userEmail="ada@example.com" />,
  ],
  [
    'an account with a number and a password',
    'signInWithPhonePassword',
    getPassword,
    (page) => <PasswordLoginPage {...page} credential={phone} authType="phone" />,
  ],
  [
    'an account with a number and a code',
    'checkVerificationCode',
    getCode,
    (page) => <VerifyNumberPage {...page} verificationId={phone} verificationMethod="sms" />,
  ],
])('whoever leaves %s before the server answers hears no more of it', async (_, calls, getSecret, Page) => {
  jest.spyOn(console, 'error').mockImplementation();
  // Fetched before the outage starts; the same secret serves both rounds.
  const secret = await getSecret();
  const show = (isCurrentLoginScreen: boolean) => (
    <SafeAreaProvider initialMetrics={safeAreaMetrics}>
      <Page
        isCurrentLoginScreen={isCurrentLoginScreen}
        keyboardBeingShown={false}
        textInputRef={createRef<TextInput>()}
        onBack={() => {}}
      />
    </SafeAreaProvider>
  );
  // The first round ends in a refusal, which could open a dialog; the second has none, so a late
  // success could sign somebody in.
  for (const refusal of [{ status: 403, errors: ['Not today.'] }, undefined]) {
    const mend = backend().outages.start(calls, { delayMs: ANSWERS_AFTER, refusal });
    const { rerender, unmount } = render(show(true));
    fireEvent.change(screen.getByPlaceholderText(/Password|Code/), { target: { value: secret } });
    fireEvent.click(screen.getByText('Continue'));
    // Comes after the click, so the request is already under way. The page stays mounted: only the
    // changed prop tells it that it was left.
    rerender(show(false));
    await act(() => delay(2 * ANSWERS_AFTER));
    expect(screen.queryByRole('alertdialog')).toBeNull();
    expect(getCurrentUser()).toBeNull();
    // The next round renders again, and getByPlaceholderText throws when it finds two matching
    // fields.
    unmount();
    mend();
  }
});
