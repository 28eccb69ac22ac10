/*
 * Covers fetching people through the cache, making initials and reporting odd records. The fetches
 * go to a local JSON server, and the steps of that test build on each other, since what one step
 * stores the next one reads.
 */
import { serveJson } from '../../scripts/test/serveJson';
import { setBackendUrl } from '../native/backend';
import { override } from './remoteConfig/service';
import { cache } from './stores/cache';
import {
  fetchUserByUidWithCache,
  generateContactInitials,
  generateUserInitials,
  safeParseUser,
} from './users';

const ada = { uid: 'ada', first_name: 'Ada', last_name: 'Okafor' };

test('a person comes from the cache when asked so, else from the server, which refreshes the cache', async () => {
  // The server reads this variable at each request, so assigning it changes the next answer.
  let body: unknown = { status: 200, data: ada };
  setBackendUrl(await serveJson(() => ({ result: body })));

  // Nothing is stored yet, so even a cache read goes on to the server and fills the cache.
  expect(await fetchUserByUidWithCache('ada', { source: 'cache' })).toEqual(ada);

  body = { status: 200, data: { ...ada, first_name: 'Adaeze' } };
  // The stored record wins, and the new name on the server goes unnoticed until a fetch without
  // `source`.
  expect(await fetchUserByUidWithCache('ada', { source: 'cache' })).toEqual(ada);
  expect((await fetchUserByUidWithCache('ada'))?.first_name).toBe('Adaeze');

  // A missing person gives null but leaves the stored record as it was.
  body = { status: 404 };
  expect(await fetchUserByUidWithCache('ada')).toBeNull();
  expect((await fetchUserByUidWithCache('ada', { source: 'cache' }))?.first_name).toBe('Adaeze');
  expect(cache.getTimestamp('ada')).toBeGreaterThan(0);
});

// Names are trimmed first, and an emoji joined from several characters counts as one initial.
test.each([
  [
    { first_name: ' élise ', last_name: '' },
    { twoInitialsTogether: 'É', firstInitial: 'É', lastInitial: '' },
  ],
  [
    { first_name: '👩‍🚀 Ada', last_name: 'okafor' },
    { twoInitialsTogether: '👩‍🚀O', firstInitial: '👩‍🚀', lastInitial: 'O' },
  ],
  [null, null],
])('the initials of %j', (user, initials) => {
  expect(generateUserInitials(user)).toEqual(initials);
});

// The double space makes the second part empty, so only "A" is left. An empty name gives null
// instead of initials, hence undefined here.
test.each([
  [' Ada Okafor ', 'AO'],
  ['Ada  Okafor', 'A'],
  ['', undefined],
])('a contact named %j has the initials %s', (name, initials) => {
  expect(generateContactInitials({ name })?.twoInitialsTogether).toBe(initials);
});

test('odd records are reported only while the server wants to know', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  safeParseUser({ uid: 'ada' }, 'cache');
  expect(log).not.toHaveBeenCalled();

  await override({ android_user_schema_log_enabled: true });
  safeParseUser({ uid: 'ada' }, 'cache');
  // A wrong badge is reported by itself and then replaced, so the rest of the record passes and no
  // second message follows.
  safeParseUser({ ...ada, badge: 'crown' }, 'cache');
  expect(log.mock.calls.map(([error]) => error.message)).toEqual([
    'Invalid cache user response',
    'Invalid value for \'badge\': "crown"',
  ]);
  log.mockRestore();
});
