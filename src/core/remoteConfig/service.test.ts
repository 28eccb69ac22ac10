/*
 * Runs the remote configuration modules against a test server and checks which source wins for a
 * value: the server, an override or the built-in defaults. A test fills `sentByServer`, calls
 * `start` to load the modules afresh, and reads values through what that returns. A further
 * `start` in the same test plays the restart. The handler counts requests in `fetches`, which
 * shows whether the server was asked again.
 */
import { serveJson } from '../../../scripts/test/serveJson';

let sentByServer: Record<string, string>;
let fetches: number;
let address: string;

beforeAll(async () => {
  address = await serveJson(() => {
    fetches += 1;
    // Looked up at each request, so a test may assign a new object long after the server has
    // started.
    return sentByServer;
  });
});

beforeEach(() => {
  localStorage.clear();
  sentByServer = {};
  fetches = 0;
});

/** Starts the app's configuration anew, as after a restart: only what was stored is left. */
async function start(serverAddress = address) {
  // The service starts its fetch when it is imported and keeps the promise for good, so only newly
  // loaded modules fetch again. That is also why the imports below are dynamic.
  jest.resetModules();
  const { setBackendUrl } = await import('../../native/browser/backend');
  // Must come before the import of the service, which starts the fetch at once.
  setBackendUrl(serverAddress);
  const service = await import('./service');
  const values = await import('./values');
  const { remoteNumber, remoteTextOrNull } = await import('./remoteValue');
  const { buildConfig } = await import('../buildConfig');
  await service.fetchRemoteConfigPromise;
  const groupsUserLimit = remoteNumber('groups_user_limit');
  const groupsWebSocketUrl = remoteTextOrNull('groups_websocket_url');
  // `buildConfig` belongs to the same fresh set of modules, so a test that changes it reaches
  // them, and the next `start` has its own.
  return { ...service, ...values, groupsUserLimit, groupsWebSocketUrl, buildConfig };
}

describe('an override of a value that the server sent as 30 and one that it left at 16', () => {
  // Pairs are friends count, then group limit. Without `reset` the server's 30 beats the 50, while
  // 5 replaces the default 16. After a restart, `reset` with `persist` skips the fetch, so 50
  // stays; `reset` alone lets the server bring back 30.
  test.each([
    { reset: false, persist: false, now: [30, 5], afterRestart: [30, 16] },
    { reset: false, persist: true, now: [30, 5], afterRestart: [30, 5] },
    { reset: true, persist: false, now: [50, 5], afterRestart: [30, 16] },
    { reset: true, persist: true, now: [50, 5], afterRestart: [50, 5] },
  ])('with reset $reset and persist $persist', async ({ reset, persist, now, afterRestart }) => {
    sentByServer = { max_friends_count: '30' };
    const first = await start();
    expect([first.maxFriendsCount(), first.groupsUserLimit()]).toEqual([30, 16]);

    await first.override({ max_friends_count: 50, groups_user_limit: 5 }, { reset, persist });
    expect([first.maxFriendsCount(), first.groupsUserLimit()]).toEqual(now);

    const second = await start();
    expect([second.maxFriendsCount(), second.groupsUserLimit()]).toEqual(afterRestart);
  });
});

test('no override leads server calls, the group socket or uploads elsewhere', async () => {
  const app = await start();
  const readDestinations = () => [app.functionsDomains(), app.groupsWebSocketUrl(), app.imageStorageBucket()];
  const before = readDestinations();
  const stranger = 'https://stranger.example';
  const values = {
    functions_domains: JSON.stringify([stranger]),
    groups_websocket_url: stranger,
    storage_bucket: 'stranger',
    max_friends_count: 7,
  };
  await app.override(values, { reset: true, persist: true });
  // Proves that the override took effect, so the destinations stayed because their keys were
  // dropped.
  expect(app.maxFriendsCount()).toBe(7);
  expect(readDestinations()).toEqual(before);
});

test('asks the server again once the interval that it sent is over', async () => {
  sentByServer = { refresh_interval: '3600' };
  await start();
  const clock = jest.spyOn(Date, 'now');
  // Counts from the real time through `performance`, as `Date.now` is mocked by then. The shifts
  // therefore don't add up: 3500 s falls short of the 3600 s interval, and 3700 s is past it.
  const later = (seconds: number) =>
    clock.mockReturnValue(performance.timeOrigin + performance.now() + seconds * 1000);

  later(3500);
  await start();
  expect(fetches).toBe(1);
  later(3700);
  await start();
  expect(fetches).toBe(2);
  clock.mockRestore();
});

test('runs on the built-in values when the server cannot be reached', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const { maxFriendsCount } = await start('http://127.0.0.1:1');
  expect(maxFriendsCount()).toBe(20);
  expect(log).toHaveBeenCalledWith(expect.objectContaining({ message: 'Failed to fetch remote config' }));
  log.mockRestore();
});

test('only the server takes the weekly posts from the accounts that have them built in', async () => {
  const app = await start();
  app.buildConfig.builtInAccounts = ['ada'];
  await app.override({ android_quorvale_enabled: false });
  // The override only changes a default. For "ada" the built-in `true` beats it, as the source
  // isn't the server; "bo" reads the default itself.
  expect([app.androidQuorvaleEnabled('ada'), app.androidQuorvaleEnabled('bo')]).toEqual([true, false]);

  localStorage.clear();
  sentByServer = { android_quorvale_enabled: 'false' };
  const next = await start();
  next.buildConfig.builtInAccounts = ['ada'];
  expect(next.androidQuorvaleEnabled('ada')).toBe(false);
});

// An empty text is never parsed, so it logs nothing. `{}` is valid JSON but neither a list nor a
// text, and `oops` fails to parse; both are logged once and enable no event.
test.each([
  ['', false, 0],
  ['["opened","sent"]', true, 0],
  ['["opened"]', false, 0],
  ['{}', false, 1],
  ['oops', false, 1],
])('with the list of events %j, "sent" reaches analytics: %p', async (list, isEnabled, errors) => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  sentByServer = { remotely_enabled_amplitude_events: list };
  const { isAmplitudeEventRemotelyEnabled } = await start();
  expect(isAmplitudeEventRemotelyEnabled('sent')).toBe(isEnabled);
  expect(log).toHaveBeenCalledTimes(errors);
  log.mockRestore();
});
