/*
 * Runs initAppsFlyer against a record of native calls and checks which services were called and in
 * what order. The record, the key and the outages are shared by the tests, so hooks reset them
 * around each one.
 */
import { buildConfig } from '../core/buildConfig';
import { initRemoteConfigDefaultsPromise } from '../core/remoteConfig/service';
import { outages, sent } from '../native/browser/sentRecord';
import { initAppsFlyer } from './attribution';

const reports = () => sent.map(({ service, operation, args }) => [service, operation, args[0]]);

// The partner list is a remote value, so its defaults must be loaded first.
beforeAll(() => initRemoteConfigDefaultsPromise);
beforeEach(() => {
  // Emptied in place, because the recorder holds on to this same array.
  sent.length = 0;
  buildConfig.appsFlyer.devKey = 'key';
});
afterEach(() => {
  delete outages.appsFlyer;
});

test('names the partners that get no data before it starts the service', async () => {
  await initAppsFlyer();
  expect(reports()).toEqual([
    ['appsFlyer', 'setSharingFilterForPartners', expect.arrayContaining(['facebook_int'])],
    ['appsFlyer', 'start', { devKey: 'key' }],
  ]);
});

test('without a key it says so and leaves the service alone', async () => {
  buildConfig.appsFlyer.devKey = '';
  await initAppsFlyer();
  // Comparing the whole record also proves that no AppsFlyer call was made.
  expect(reports()).toEqual([
    ['crashlytics', 'log', 'AppsFlyer devKey missing from app config; skipping init'],
    ['sentry', 'addBreadcrumb', expect.anything()],
  ]);
});

test('a failed start is reported and never reaches the app', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  outages.appsFlyer = 'throws';
  // A rejection here would fail the test, which is how it shows that the error stays inside.
  await initAppsFlyer();
  expect(reports()).toContainEqual(['sentry', 'captureException', new Error('AppsFlyer init failed')]);
  consoleError.mockRestore();
});
