/*
 * Checks, against a test backend, that many unknown people are fetched in few calls while somebody
 * already stored on the phone appears without waiting.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { READY_PASSWORD } from '../../backend/readyPeople';
import { startTestBackend } from '../../scripts/test/backend';
import { QueryProvider } from '../core/queryCache';
import { cache } from '../core/stores/cache';
import { signInWithEmailAndPassword } from '../native/auth';
import { useUserProfiles } from './useUserProfiles';

const backend = startTestBackend();

test('strangers are fetched together, and shown at once where this phone knows them', async () => {
  await signInWithEmailAndPassword('ada@example.com', READY_PASSWORD);
  const uids = Array.from({ length: 45 }, (_, index) => `stranger${index}`);
  for (const uid of uids) {
    backend().accounts.create({ uid });
    backend().documents.update(`users/${uid}`, { first_name: uid, last_name: '', temp: false });
  }
  cache.setUser('cleo', { uid: 'cleo', first_name: 'Cleo', last_name: '' });
  // A timestamp of now keeps Cleo's record fresh, so she is not among the people asked for.
  cache.setTimestamp('cleo', Date.now());
  const fetch = jest.spyOn(globalThis, 'fetch');

  const { result } = renderHook(() => useUserProfiles([...uids, 'cleo', 'nobody']), {
    wrapper: QueryProvider,
  });
  // Stored records are the queries' initial data, so Cleo is there on the first render.
  expect(Object.keys(result.current.usersById)).toEqual(['cleo']);
  expect(result.current.isHydrating).toBe(true);
  await waitFor(() => expect(result.current.isHydrating).toBe(false));
  // The 45 strangers and Cleo; `nobody` resolves to null and is dropped.
  expect(Object.keys(result.current.usersById)).toHaveLength(46);
  expect(result.current.usersById.stranger44?.first_name).toBe('stranger44');
  // One call takes at most 20 ids, so the 46 unknown ones need three, such as 20, 20 and 6.
  expect(fetch.mock.calls.filter(([address]) => String(address).endsWith('/fetchUsers'))).toHaveLength(3);
});
