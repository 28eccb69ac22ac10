/*
 * Checks, against a JSON server whose answer changes between calls, when a person's record is read
 * from the phone and when it is fetched. The steps share one cache, so each expectation rests on
 * what the earlier calls left there.
 */
import { serveJson } from '../../scripts/test/serveJson';
import { cache } from '../core/stores/cache';
import { setBackendUrl } from '../native/browser/backend';
import { fetchUserByUidWithCache } from './fetchUser';

const ada = { uid: 'ada', first_name: 'Ada', last_name: 'Okafor' };

test('a person comes from the cache when asked so, else from the server, which refreshes the cache', async () => {
  let body: unknown = { status: 200, data: ada };
  setBackendUrl(await serveJson(() => ({ result: body })));

  // Nothing is stored for Ada yet, so even a cached read falls through to the server.
  expect(await fetchUserByUidWithCache('ada', { source: 'cache' })).toEqual(ada);

  body = { status: 200, data: { ...ada, first_name: 'Adaeze' } };
  expect(await fetchUserByUidWithCache('ada', { source: 'cache' })).toEqual(ada);
  expect((await fetchUserByUidWithCache('ada'))?.first_name).toBe('Adaeze');

  body = { status: 404 };
  // The null that comes back is not stored, so Adaeze still answers the next cached read.
  expect(await fetchUserByUidWithCache('ada')).toBeNull();
  expect((await fetchUserByUidWithCache('ada', { source: 'cache' }))?.first_name).toBe('Adaeze');
  expect(cache.getTimestamp('ada')).toBeGreaterThan(0);
});
