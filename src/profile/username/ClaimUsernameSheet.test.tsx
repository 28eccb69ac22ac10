/*
 * Runs the claim sheet as a page of the sign-up against a test backend, with the saving replaced
 * by a mock. It goes through two refused names, a check without an answer, a repeated check and
 * the saving, the last two started by the same button.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';
import { SessionProviders } from '../../../scripts/test/SessionProviders';
import { signInWithEmailAndPassword } from '../../native/auth';
import { CurrentUserProvider } from '../../session/CurrentUserProvider';
import { ClaimUsernameSheet } from './ClaimUsernameSheet';

const backend = startTestBackend();

test('a username is checked again only if the check got no answer, and saved only once it is free', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const persistUsername = jest.fn(async () => {});
  const props = { persistUsername, onClaimedUsername() {}, onFinish() {} };
  render(
    <SessionProviders>
      <CurrentUserProvider>
        <ClaimUsernameSheet withinOnboarding {...props} />
      </CurrentUserProvider>
    </SessionProviders>,
  );
  const type = (value: string) => fireEvent.change(screen.getByLabelText('Username'), { target: { value } });
  const goOn = screen.getByRole('button', { name: 'Continue' });

  // One name is too short and the other taken; both must leave the button disabled.
  for (const [username, refusal] of [
    ['ab', 'Must be longer than 3 characters'],
    ['ben', 'Sorry, this username is taken!'],
  ] as const) {
    type(username);
    await screen.findByText(refusal);
    expect(goOn.getAttribute('aria-disabled')).toBe('true');
  }

  // A check that fails is no refusal, so the button has to stay usable for another try.
  const mend = backend().outages.start('validateUsername', { fails: true });
  type('ada.okafor');
  await screen.findByText('Something went wrong');
  mend();
  fireEvent.click(goOn);
  await screen.findByText('Available!');
  // The first click only repeated the check; the name must not have been saved along with it.
  expect(persistUsername).not.toHaveBeenCalled();
  // Wrapped in an async `act`, so that state updates following the mock's promise are let through.
  await act(async () => fireEvent.click(goOn));
  await waitFor(() => expect(persistUsername).toHaveBeenCalledWith('ada.okafor'));
});
