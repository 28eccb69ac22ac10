/*
 * Runs the name step against the test backend and checks that the current user gets the new name
 * without another sign-in. The hook under test and useCurrentUser are rendered together under the
 * same providers, so a refresh started by the one shows up in the other.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { startTestBackend } from '../../../scripts/test/backend';
import { SessionProviders } from '../../../scripts/test/SessionProviders';
import { signInWithCustomToken } from '../../native/auth';
import { CurrentUserProvider, useCurrentUser } from '../../session/CurrentUserProvider';
import { useAuthConfig } from '../../session/useAuthConfig';
import { initialLoginState } from '../signIn/loginState';
import { useNameAndUsername } from './useNameAndUsername';

const backend = startTestBackend();

const wrapper = ({ children }: { children: ReactNode }) => (
  <SessionProviders>
    <CurrentUserProvider>{children}</CurrentUserProvider>
  </SessionProviders>
);

test('somebody new is known by their name at once', async () => {
  const { accounts, sessions } = backend();
  await signInWithCustomToken(sessions.createToken('signIn', accounts.create({ phone: '+12025550177' })));
  // The space after 'Kim' is deliberate: the record is expected to hold the trimmed name.
  const state = { ...initialLoginState(null), firstName: 'Kim ', lastName: 'Park' };
  const { result } = renderHook(
    () => ({
      ...useNameAndUsername({ state, dispatch: () => {}, config: useAuthConfig() }),
      user: useCurrentUser().currentUser,
    }),
    { wrapper },
  );
  // The nameless temporary record has to be loaded first; only then does a name seen later prove
  // that saveName refreshed it.
  await waitFor(() => expect(result.current.user).toMatchObject({ temp: true }));
  await act(() => result.current.saveName());
  await waitFor(() => expect(result.current.user).toMatchObject({ first_name: 'Kim', last_name: 'Park' }));
});
