/*
 * Runs the password page against the test backend, covering refused accounts, an address that is
 * taken and a connection that breaks. The helper fills in a password and presses Continue, so the
 * cases differ only in the address and in the outage started beforehand.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import type { TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { startTestBackend } from '../../../scripts/test/backend';
import { safeAreaMetrics } from '../../../scripts/test/layout';
import { SERVER_NEEDS } from '../../core/serverNeeds';
import { getCurrentUser } from '../../native/auth';
import { ChoosePasswordPage } from './ChoosePasswordPage';

const backend = startTestBackend();

/**
 * Here the server's own words are expected in the dialog. With withBadToken the call itself
 * succeeds and the failure comes later, so the general message appears instead.
 */
const refusal = { status: 403, errors: ['No new accounts today.'] };
/** The sign-in itself refuses it. */
const withBadToken = { status: 200, errors: [], token: 'of nobody' };

function choosePassword(userEmail: string) {
  render(
    <SafeAreaProvider initialMetrics={safeAreaMetrics}>
      <ChoosePasswordPage
        isCurrentLoginScreen
        keyboardBeingShown={false}
        textInputRef={createRef<TextInput>()}
        userEmail={userEmail}
        onBack={() => {}}
        onSignIn={() => {}}
      />
    </SafeAreaProvider>,
  );
  // The password has to reach the shortest allowed length, or Continue would stay disabled and the
  // click would do nothing.
  fireEvent.change(screen.getByPlaceholderText('Password'), { target: { value: 'long enough' } });
  fireEvent.click(screen.getByText('Continue'));
}

test.each([
  ['zoe@example.com', refusal, "Couldn't create your account", 'No new accounts today.'],
  ['zoe@example.com', withBadToken, "Couldn't create your account", 'Something went wrong'],
  [
    'ada@example.com',
    undefined,
    "Couldn't sign in to your account",
    /^Make sure you've entered your password/,
  ],
])('%s gets no account for %j, and reads why', async (userEmail, answer, title, message) => {
  jest.spyOn(console, 'error').mockImplementation();
  // For the row without an answer no outage is started and mend stays undefined; that failure
  // comes from the address itself.
  const mend = answer && backend().outages.start('createAccountWithEmailPassword', { refusal: answer });
  choosePassword(userEmail);
  expect(await screen.findByText(title)).toBeTruthy();
  expect(screen.getByText(message)).toBeTruthy();
  // Only the dialog for an existing account has a button for signing in, so the simulated failures
  // must show none.
  expect(screen.queryAllByText('Sign in')).toHaveLength(answer ? 0 : 1);
  fireEvent.click(screen.getByText('OK'));
  mend?.();
});

test('somebody new is signed in when the server makes the account only after the connection broke', async () => {
  // The account is made only after half of SERVER_NEEDS, so the page has to pick it up late and
  // sign in instead of reporting the broken connection.
  const mend = backend().outages.start('createAccountWithEmailPassword', {
    finishesLateMs: SERVER_NEEDS / 2,
  });
  choosePassword('lea@example.com');
  await waitFor(() => expect(getCurrentUser()?.email).toBe('lea@example.com'));
  expect(screen.queryByText("Couldn't create your account")).toBeNull();
  mend();
});
