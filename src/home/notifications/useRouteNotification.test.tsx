/*
 * Routes to two features that the stored remote config still holds back, with the server's answer
 * delayed until the test releases it. All routes begin before that answer and have to look again
 * after it. Navigation is replaced by a mock, while the providers and the backend are those of the
 * test setup.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { READY_PASSWORD } from '../../../backend/readyPeople';
import { startTestBackend } from '../../../scripts/test/backend';

/**
 * Jest lifts jest.mock above this line and lets its factory refer to outer variables only if their
 * names begin with "mock".
 */
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate }),
}));

startTestBackend();

test('the weekly posts and the film of the month open on the day on which the server first offers them', async () => {
  // The value stored from an earlier run says no, so a route that looked only once would give up.
  const active = { android_quorvale_enabled: 'false' };
  localStorage.setItem('brivet.remoteConfig', JSON.stringify({ active, defaults: {} }));
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  // Taken before the spy replaces it; otherwise the mock would call itself without end.
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
    if (String(request[0]).endsWith('/remote-config/values')) await isAnswered;
    return fetch(...request);
  });
  // Loading them starts the fetch, so the server has to be there first.
  const { signInWithEmailAndPassword } = await import('../../native/auth');
  const { SessionProviders } = await import('../../../scripts/test/SessionProviders');
  const { SignedIn } = await import('../../session/SignedIn');
  const { ConversationsProvider } = await import('../../messaging/chats/ConversationsProvider');
  const { QuorvaleProvider, useQuorvaleGetter } = await import('../../quorvale/QuorvaleProvider');
  const { useRouteNotification } = await import('./useRouteNotification');

  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const { result } = renderHook(
    () => ({ route: useRouteNotification(createRef()), getQuorvale: useQuorvaleGetter() }),
    {
      wrapper: ({ children }) => (
        <SessionProviders>
          <SignedIn>
            <ConversationsProvider>
              <QuorvaleProvider>{children}</QuorvaleProvider>
            </ConversationsProvider>
          </SignedIn>
        </SessionProviders>
      ),
    },
  );
  // The result stays null until the providers render their children and the hook runs for the
  // first time.
  await waitFor(() => expect(result.current).not.toBeNull());
  const countPosts = () => Object.keys(result.current.getQuorvale().quorvaleState.posts).length;

  const routes = [
    result.current.route({ type: 'monthly-rewind' }, () => true),
    result.current.route({ type: 'quorvale-post' }, () => true),
    // Somebody who has turned to something else meanwhile.
    result.current.route({ type: 'monthly-rewind' }, () => false),
  ];
  // No posts may be there before the answer, or the count at the end would prove nothing.
  expect(countPosts()).toBe(0);
  answer();
  await act(() => Promise.all(routes));
  // The third route adds no call, as its isWanted says false by the time the event is found.
  expect(mockNavigate.mock.calls.map(([name]) => name)).toEqual(['MonthlyRewind', 'QuorvaleStack']);
  await waitFor(() => expect(countPosts()).toBeGreaterThan(0));
});
