/*
 * Checks where a celebrity whose invite link opened the app is offered: on the friends page both
 * as a suggestion and as a search result, in the sign-up as neither. The hooks for the link, the
 * suggestions and the search run in one component under real providers, so they share one session
 * and one pending invite.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { SessionProviders } from '../../scripts/test/SessionProviders';
import { FriendsProvider } from '../friends/FriendsProvider';
import { signInWithEmailAndPassword } from '../native/auth';
import { CurrentUserProvider } from '../session/CurrentUserProvider';
import { InviteLinkProvider, useInviteLink } from '../sharing/InviteLinkProvider';
import { useSuggestionsPanel } from './lists/useSuggestionsPanel';
import { useSearch } from './search/useSearch';

startTestBackend();
/**
 * Made once, outside the wrapper, so that every render passes the same promise.
 */
const launchLink = Promise.resolve('https://brivet.example/invites/nova?type=Link');

const wrapper = ({ children }: { children: ReactNode }) => (
  <SessionProviders>
    <InviteLinkProvider initialURLPromise={launchLink}>
      <CurrentUserProvider>
        <FriendsProvider>{children}</FriendsProvider>
      </CurrentUserProvider>
    </InviteLinkProvider>
  </SessionProviders>
);

test.each([
  ['friends page', false, ['nova']],
  ['sign-up, which has no place for their sheet,', true, []],
])('the %s offers these celebrities', async (_page, onboarding, offered) => {
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const { result } = renderHook(
    () => ({
      invite: useInviteLink(),
      suggestions: useSuggestionsPanel(onboarding).visibleSuggestions,
      search: useSearch(onboarding),
    }),
    { wrapper },
  );
  // The inviter has to be there first. Otherwise the empty lists expected of the sign-up would
  // also match before anything had loaded.
  await waitFor(() => expect(result.current.invite.pendingInviteFromUser?.uid).toBe('nova'));
  act(() => result.current.search.setQuery('nova'));
  // Waiting for the query as well as for `loading` rules out the idle state before the search.
  await waitFor(() => expect(result.current.search).toMatchObject({ query: 'nova', loading: false }));
  const { suggestions, search } = result.current;
  expect([suggestions, search.results]).toMatchObject(
    [offered, offered].map((uids) => uids.map((uid) => ({ uid }))),
  );
});
